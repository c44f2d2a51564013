-- Paper in the festival's colours, thrown from below.
local look, c = Include 'effects/Looks', Include 'style/Palette'

local function Paper(color)
	return look.Leaves { bursts = {{ count = 9 }}, life = {1.8, 2.8}, speed = {2.5, 4.2}, size = {0.06, 0.1}, angle = 30,
		gravity = 0.22, color = color, endColor = color, material = 'Assets/materials/Paper.lua' }
end
Object 'EF_CONFETTI_01' {
	Paper(c.Red),
	Object 'Yellow' { Paper(c.Yellow) },
	Object 'Blue' { Paper(c.Blue) },
	Object 'Pink' { Paper(c.Pink) },
}
