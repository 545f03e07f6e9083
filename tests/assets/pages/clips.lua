return {
  { name="player", Animation={ clips={
      once={ { "", "scale", {0, 1}, {1, 3} } },
      again={ loop=true, { "", "move", {0, {0, 0}}, {1, {10, 0}} } } } } },
  { name="states", Animator={ default="rest", clips={ rest={ { "", "scale", {0, 1} } }, grow={ { "", "scale", {0, 1}, {1, 3} } } } } },
}
