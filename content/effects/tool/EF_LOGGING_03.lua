-- The axe bites into a stump.
local c = Include 'style/Palette'
local look = Include 'effects/Looks'
Object 'EF_LOGGING_03' { look.Crumbs { color = c.WoodLight, endColor = c.Wood, size = {0.06, 0.12} } }
