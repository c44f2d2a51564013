-- The axe bites into a trunk, and leaves come down.
local c = Include 'style/Palette'
local look = Include 'effects/Looks'
Object 'EF_LOGGING_01' { look.Crumbs { color = c.WoodLight, endColor = c.Wood, size = {0.06, 0.12}, angle = 65 },
	Object 'Leaves' { position = {0, 1.5, 0}, look.Leaves { radius = 0.9, speed = {0.1, 0.4}, bursts = {{ count = 6 }} } } }
