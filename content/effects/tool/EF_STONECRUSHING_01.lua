-- The hammer meets stone.
local c = Include 'style/Palette'
local look = Include 'effects/Looks'
Object 'EF_STONECRUSHING_01' {
	look.Crumbs { color = c.Stone, endColor = c.StoneDark, angle = 60 },
	Object 'Sparks' { look.Sparkles { bursts = {{ count = 3 }}, radius = 0.1 } },
}
