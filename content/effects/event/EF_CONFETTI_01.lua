-- Paper in the festival's colours, which falls across the view. The object follows the camera, and scenes look north.
local look, c = Include 'effects/Looks', Include 'style/Palette'

local function Paper(name, color)
	return Object(name) {
		position = {0, 1.4, -7},
		look.Leaves {
			loop = true, rate = 14, duration = 4, bursts = {}, life = {4, 5}, speed = 0, shape = 'Box', box = {10, 0.6, 6},
			size = {0.1, 0.16}, drift = {0.15, -1.1, 0}, gravity = 0, color = color, endColor = color,
			material = 'Assets/materials/Paper.lua',
		},
	}
end
Object 'EF_CONFETTI_01' {
	ParticleSystem { loop = true, rate = 0 }, -- begins and ends the others
	Paper('Red', c.Red), Paper('Yellow', c.Yellow), Paper('Blue', c.Blue), Paper('Pink', c.Pink),
}
