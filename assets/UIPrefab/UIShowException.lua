-- What went wrong, in full, for testers.
return layer("UIShowException", {
    Panel = { look = { fill = colours.card } },
    label("ExceptionInfo", { 20, 60, 680, 1160, to = { 0.5, 0.5 } }, "", { size = 16, colour = colours.text, align = "upper left" }),
})
