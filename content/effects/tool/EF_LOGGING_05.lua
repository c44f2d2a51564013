-- A tree comes down in the snow.
local c = Include 'style/Palette'
local look = Include 'effects/Looks'
Object 'EF_LOGGING_05' {
	look.Dust { size = {0.4, 0.7}, radius = 0.4, bursts = {{ count = 12 }}, color = c.Snow, endColor = look.Clear(c.Snow) },
}
