-- The hoe goes into the soil.
local look = Include 'effects/Looks'
Object 'EF_PLOUGH_01' {
	look.Crumbs {},
	Object 'Dust' { look.Dust { bursts = {{ count = 4 }}, color = '#B8916EA0', endColor = '#B8916E00' } },
}
