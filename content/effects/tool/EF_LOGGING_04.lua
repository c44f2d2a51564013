-- A stump comes out of the ground.
local look = Include 'effects/Looks'
Object 'EF_LOGGING_04' {
	look.Dust { size = {0.4, 0.7}, radius = 0.4 },
	Object 'Soil' { look.Crumbs { bursts = {{ count = 20 }}, radius = 0.3 } },
}
