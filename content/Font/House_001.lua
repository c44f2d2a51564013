-- For titles and for what stands on the open scene: a thick outline.
local c = Include 'style/Palette'
FontMaterial { weight = 1, outline = 9, outlineColor = c.Ink }
