-- The card that plays as a rewarded video where there is no advert service.
return {
  ["platform/AdvertCard"] = { name="AdvertCard", Canvas={ order=1000 }, Rect={},
    { name="page", Rect={ min={ 0, 0 }, max={ 1, 1 } }, Panel={ look={ fill={ "#43C6C7", "#147881" } }, raycast=true },
      { name="rays", Rect={ size={ 900, 900 }, pos={ 0, 60 } }, Panel={ look="looks/rays" } },
      { name="picture", Rect={ size={ 300, 300 }, pos={ 0, 60 } }, Panel={ look={ glyph="🛁" } } },
      { name="name", Rect={ size={ 640, 90 }, pos={ 0, 330 } }, Text={ text="Bath House", style=with(types.title, { size=64 }) } },
      { name="bar", Rect={ size={ 420, 26 }, pos={ 0, -220 } }, Panel={ look="looks/bar_track" },
        { name="fill", Rect={ min={ 0, 0 }, max={ 1, 1 } }, Image={ sprite="looks/bar_fill", fill="right", amount=0 } } },
      { name="left", Rect={ size={ 90, 90 }, pos={ 0, -300 } }, Panel={ look="looks/pill" },
        { name="text", Rect={ min={ 0, 0 }, max={ 1, 1 } }, Text={ text="", style=types.value } } },
      { name="done", active=false, Rect={ size={ 90, 90 }, pos={ 0, -300 } }, Panel={ look="looks/pill" },
        { name="tick", Rect={ size={ 50, 50 } }, Panel={ look="looks/tick" } } },
      { name="close", Rect={ min={ 1, 1 }, max={ 1, 1 }, pos={ -60, -60 }, size={ 72, 72 } }, Panel={ look="looks/close", raycast=true }, Button={} },
    } },
}
