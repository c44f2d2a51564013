-- A stump comes out of the snow.
local c = Include 'style/Palette'
local look = Include 'effects/Looks'
Object 'EF_LOGGING_06' {
	look.Dust { size = {0.4, 0.7}, radius = 0.4, color = c.Snow, endColor = look.Clear(c.Snow) },
	Object 'Soil' { look.Crumbs { radius = 0.3 } },
}
