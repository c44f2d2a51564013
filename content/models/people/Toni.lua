-- Toni Farthing, who brings the post: a red mop, a blue cape, and a lamp on the satchel that is always lit.
local name, who, number = ...
local c = Include 'style/Palette'
local Paint = Include 'models/people/kit/Paint'
local Figure = Include 'models/people/kit/Figure'
local Clothes = Include 'models/people/kit/Clothes'
local Wedding = Include 'models/people/kit/Wedding'

local SEVENTH_BOTTLE = 294 -- the beat after which the lamp holds no star

local function Lamp(named, color)
	return Object(named) {
		position = {0.03, -0.02, 0.1},
		MeshRenderer {
			castsShadow = false,
			mesh = Shapes {
				floats = true,
				Group { color = color, glow = 1, Paint.Ball({0.1, 0.115, 0.1}) },
				Paint.In(c.Brass, {
					Cone { radius = 0.06, height = 0.05, at = {0, 0.04, 0}, sides = 8 },
					Paint.Ball({0.09, 0.03, 0.09}, {0, -0.055, 0}),
				}),
			},
		},
	}
end

local function LampOnSatchel(body)
	return Object 'Lamp' {
		ChangedByStory { flag = SEVENTH_BOTTLE, before = 'WithStar', after = 'OfRedGlass' },
		Lamp('WithStar', '#FFE08A'), Lamp('OfRedGlass', '#F0604A'),
	}, Clothes.SatchelPlace(body)
end

local toni = {
	size = 1.02, girth = 0.86, skin = c.SkinLight, hair = '#D8622F', style = 'Mop', eyes = '#5C9A6A',
	lashes = who == 'Wmn', smile = 1.2, top = '#D3E6EE', legs = '#3F5680', shorts = true, boots = true,
	wears = {
		Clothes.Cape('#4A7FC0', -0.08),
		Clothes.BowTie(c.Red),
		Clothes.Belt(c.Leather, c.Brass),
		Clothes.Satchel('#A06A40'),
	},
	atHips = number ~= '03' and LampOnSatchel or nil, hat = name,
}

return Figure(name, number == '03' and Wedding(toni, who == 'Wmn', '#4A7FC0') or toni)
