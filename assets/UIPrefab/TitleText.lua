-- A short message that rises over everything. Its red parts need a bright outline.
return { Rect = { size = { 620, 100 } }, Text = { style = { size = 30, extra = true, colour = colours.text, outline = { 4, "#FFF7E8" } } } }
