-- Something appears, or is gone.
local look = Include 'effects/Looks'
Object 'EF_SMOKE_03' {
	look.Dust { bursts = {{ count = 18 }}, size = {0.25, 0.42}, speed = {0.6, 1.3}, radius = 0.3, color = '#FFFFFFE0' },
}
