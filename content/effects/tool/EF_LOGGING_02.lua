-- A tree comes down.
local look = Include 'effects/Looks'
Object 'EF_LOGGING_02' {
	look.Dust { size = {0.4, 0.7}, radius = 0.4 },
	Object 'Leaves' { look.Leaves { bursts = {{ count = 16 }}, radius = 0.7, speed = {1.4, 2.4} } },
}
