-- A bus brings more customers for some minutes.

return advert_page({ title = "#passengers_title", picture = "🚌", beside = { "👩", "👵" }, yes = "#ads_btn" }, {
    panel("", { 64, 628, 592, 116 }, "looks/panel"),
    label("txt", { 84, 628, 552, 116 }, "", with(types.text, { size = 26, align = "centre", colour = colours.text })),
})
