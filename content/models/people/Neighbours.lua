-- The people of the village. Each is known from afar by one thing that they always have about them.
local name = ...
local c = Include 'style/Palette'
local Paint = Include 'models/people/kit/Paint'
local Figure = Include 'models/people/kit/Figure'
local Clothes = Include 'models/people/kit/Clothes'
local Hats = Include 'models/people/kit/Hats'
local In, Ball, Both, Rod, Slab, Ring = Paint.In, Paint.Ball, Paint.Both, Paint.Rod, Paint.Slab, Paint.Ring

local white = '#F1ECE2' -- of hair
local people = {}

-- Honoria Pell, the mayor, and her chain.
function people.Unq_01()
	local chain = function(body)
		local links = { Ball({0.17, 0.17, 0.04}, body.Front(0, 0.03, 0.03), 4) }
		for i = 1, 5 do
			links[i + 1] = Both {
				Ball(0.065, body.Front(0.15 * math.sin(i * 0.3) * (1.1 - i * 0.05), 0.06 + i * 0.054, 0.016)),
			}
		end
		return { Group { shine = 0.7, In(c.Gold, links) }, In(c.Red, Ball({0.07, 0.07, 0.03}, body.Front(0, 0.03, 0.05))) }
	end
	return {
		size = 1.08, head = 0.92, girth = 1.05, stoop = -5, skin = c.SkinDark, hair = c.HairGrey, style = 'Tower',
		lashes = true, smile = 0.4, top = '#7E3F6E', legs = '#4A2C48', shoes = c.HairDark, gloves = c.White,
		wears = { Clothes.Skirt('#7E3F6E', -0.52, 0.05), Clothes.Collar(c.White), chain },
	}
end

-- Midge Tuck, inspector, and her clipboard.
function people.Unq_02()
	local clipboard = Group {
		at = {0.02, 0.08, 0.09}, turn = {-24, 20, 0},
		In(c.Wood, Slab({0.27, 0.36, 0.025})),
		In(c.White, Slab({0.22, 0.28, 0.035}, {0, -0.015, 0}), 0),
		In(c.Steel, Slab({0.1, 0.05, 0.055}, {0, 0.16, 0})),
	}
	return {
		size = 0.68, head = 1.25, skin = c.Skin, hair = c.HairBrown, style = 'Bunches', eyeSize = 1.1, lashes = true,
		smile = 0.1, top = c.Yellow, sleeves = 'short', legs = c.Yellow, shorts = true, boots = true, shoes = c.Red,
		wears = { Clothes.Skirt(c.Yellow, -0.3, 0.1), Clothes.Collar(c.White), Clothes.InHand(clipboard) },
	}
end

-- Osbert Furlong, the old farmer.
function people.Unq_03()
	return {
		size = 0.98, girth = 0.95, stoop = 24, skin = c.SkinTan, hair = white, style = 'Tufts', beard = 'ForkedBeard',
		nose = 1.9, brows = 2.2, eyeSize = 0.72, top = '#94683F', legs = '#5F5A48', boots = true,
		wears = { Clothes.Skirt('#94683F', -0.3, 0.03), Clothes.Belt(c.Wheat) },
	}
end

-- Maud Furlong, and her basket of fruit.
function people.Unq_04()
	local basket = Group {
		at = {0, -0.2, -0.2}, turn = {-10, 0, 0},
		In(c.WoodLight, { Cylinder { radius = 0.17, top = 0.29, height = 0.62, sides = 12 }, Ring(0.29, 0.06, {0, 0.62, 0}) },
			1),
		In(c.Wood, Ring(0.235, 0.03, {0, 0.3, 0})),
		In(c.Red, { Ball(0.17, {-0.13, 0.66, 0}), Ball(0.17, {0.02, 0.7, -0.13}) }),
		In(c.Orange, Ball(0.17, {0.15, 0.66, 0.02})),
	}
	return {
		size = 0.92, girth = 1.22, belly = 0.04, stoop = 6, skin = c.SkinLight, hair = white, style = 'Bun',
		eyes = '#6A8FB0', eyeSize = 0.85, lashes = true, smile = 1.3, top = c.Pink, legs = c.ClothCream,
		wears = { Clothes.Skirt('#E0879C', -0.48), Clothes.Apron(c.White, -0.36), Clothes.OnBack(basket) },
	}
end

-- Gregor Plumb, the builder.
function people.Unq_05()
	local brush = In('#B08A4E', Slab({0.24, 0.075, 0.08}, {0, 0.108, 0.205}, {12, 0, 0}))
	return {
		size = 1.06, head = 0.92, girth = 1.6, skin = c.SkinLight, hair = '#B08A4E', style = 'Bald', nose = 1.8,
		brows = 2.2, eyeSize = 0.72, smile = 0, top = '#B9AE98', sleeves = 'short', legs = '#55504A', boots = true,
		wears = { Clothes.Apron('#8A5636', -0.34), Clothes.OnHead(brush) },
	}
end

-- Dorrit Tuck, the grocer, with pencils in her bun.
function people.Unq_06()
	local pencils = {}
	for i, color in ipairs { c.Yellow, c.Red, c.Leaf } do
		pencils[i] = Group {
			at = {0, 0.48, -0.14}, turn = {-8, i * 10, (i - 2) * 48},
			In(color, Rod({{0, 0, 0}, {0, 0.27, 0}}, 0.018), 0),
			In(c.Sand, Cone { radius = 0.018, height = 0.05, at = {0, 0.27, 0}, sides = 6 }),
		}
	end
	return {
		size = 1.08, head = 0.9, girth = 0.76, trunk = 1.06, skin = c.Skin, hair = c.HairBrown, style = 'Bun',
		lashes = true, nose = 1.2, top = c.White, arms = '#5A86B8', legs = '#3F5470',
		wears = {
			Clothes.Stripes '#5A86B8',
			Clothes.Skirt('#4A72A4', -0.46, 0),
			Clothes.Belt(c.ClothCream),
			Clothes.OnHead(pencils),
		},
	}
end

-- Ulf Cobb, who keeps the mine, under three lamps.
function people.Unq_07()
	return {
		size = 1.36, head = 0.74, girth = 1.55, belly = 0.04, stoop = 5, skin = c.SkinLight, hair = '#A9A6A4',
		style = 'Tufts', beard = 'Beard', nose = 1.7, brows = 1.8, eyes = '#6A8FB0', eyeSize = 0.8, top = '#647C9C',
		legs = '#47566E', boots = true,
		wears = { Clothes.Belt(c.HairDark, c.Steel), Clothes.Buttons(c.Steel), Hats.Helmet '#D9A23C' },
		lamps = Hats.HelmetLights(),
	}
end

-- Felix Scrivens, the editor.
function people.Unq_08()
	return {
		size = 1.1, head = 0.88, girth = 0.72, stoop = 8, skin = c.SkinLight, hair = '#D2A868', style = 'Crop',
		nose = 1.6, smile = 0.3, top = c.White, legs = '#7A7670', shoes = c.HairDark,
		wears = { Clothes.Waistcoat '#35323A', Clothes.BowTie(c.Red), Hats.Eyeshade '#4FAE7A', Hats.Glasses(c.HairDark) },
	}
end

-- Rosalba Dill, the innkeeper, who leans on a ladle.
function people.Unq_09()
	local ladle = Group {
		turn = {0, 0, 5}, at = {-0.02, 0, 0.04}, shine = 0.6,
		In(c.Steel, { Rod({{0, -0.56, 0}, {0, 0.82, 0}}, 0.02), Ball({0.27, 0.27, 0.14}, {0, 0.94, 0}, 4) }),
		In(c.Iron, Ball({0.21, 0.21, 0.04}, {0, 0.94, 0.056})),
	}
	return {
		size = 0.8, head = 1.12, girth = 1.2, belly = 0.02, stoop = 9, skin = c.SkinTan, hair = '#D8DADF',
		style = 'Bun', nose = 1.5, eyeSize = 0.8, lashes = true, smile = 0.2, top = '#4A4048', legs = '#4A4048',
		wears = { Clothes.Skirt('#4A4048', -0.54), Clothes.Cape('#CC3F3A', 0.02), Clothes.InHand(ladle) },
	}
end

-- Bruna Fenn, the dealer, and her crook.
function people.Unq_10()
	local crook = In(c.WoodLight, Rod({
		{0, -0.58, 0.03}, {-0.04, 0.3, 0.03}, {-0.07, 0.85, 0.03}, {-0.13, 1.02, 0.03}, {-0.26, 1, 0.03},
		{-0.27, 0.85, 0.03},
	}, 0.022))
	return {
		size = 1, girth = 1.36, belly = 0.02, skin = c.SkinDark, hair = '#B4AFAE', style = 'Braids', lashes = true,
		eyeSize = 0.88, nose = 1.3, smile = 1.2, top = '#8E8458', legs = '#5A5040', boots = true, shoes = '#46604A',
		wears = {
			Clothes.Skirt('#7A7048', -0.38, 0.02),
			Clothes.Spots({ '#6F6644', '#A9976A' }, 16),
			Clothes.Scarf(c.Rust),
			Clothes.InHand(crook),
		},
	}
end

-- Eskil Gannet, the fisher.
function people.Unq_11()
	return {
		size = 1.14, head = 0.86, girth = 0.8, stoop = 10, skin = c.Skin, hair = white, style = 'Tufts',
		beard = 'ChinBeard', nose = 1.8, brows = 2, eyeSize = 0.66, smile = -0.2, eyes = '#6A8FB0', top = '#2F4266',
		legs = '#4C5560', boots = true, shoes = '#2F3440',
		wears = { Clothes.Scarf('#2F4266', 0.02), Clothes.Buttons(c.Brass, 0.04), Hats.Souwester '#DDA938' },
	}
end

-- Winnie Cobb, who keeps the bath.
function people.Unq_12()
	return {
		size = 1.04, girth = 1.45, belly = 0.06, skin = c.SkinLight, hair = c.HairGrey, style = 'Bob', lashes = true,
		eyes = '#6A8FB0', smile = 1.4, top = '#9AD6BC', legs = '#9AD6BC', shorts = true, shoes = c.Pink,
		wears = {
			Clothes.Skirt('#9AD6BC', -0.46, 0.02),
			Clothes.Belt(c.White),
			Clothes.Scarf(c.White, 0.2),
			Hats.Turban(c.White),
		},
	}
end

-- Kofi Sundry, the pedlar, under a pack of twice his height.
function people.Unq_13()
	local pack = Group {
		at = {0, 0, -0.3},
		In('#A9784A', Slab({0.62, 0.8, 0.46}, {0, 0.15, 0})),
		In(c.ClothBlue, Slab({0.72, 0.42, 0.5}, {0.02, 0.76, -0.02}, {0, 6, 3})),
		In(c.ClothRed, Capsule { radius = 0.15, height = 0.95, at = {0.47, 1.11, 0}, turn = {0, 0, 90}, sides = 8 }),
		In(c.ClothGreen, Slab({0.46, 0.36, 0.4}, {-0.04, 1.42, 0}, {0, -12, -5})),
		In(c.Brass, {
			Ball({0.28, 0.24, 0.28}, {0.02, 1.72, 0}, 4),
			Rod({{0.12, 1.72, 0}, {0.24, 1.82, 0}}, {0.035, 0.02}),
			Ring(0.08, 0.02, {0.02, 1.86, 0}, {90, 0, 0}),
		}),
		In(c.Iron, { Ball({0.05, 0.26, 0.26}, {0.36, 0.3, 0}), Rod({{0.36, 0.4, 0}, {0.37, 0.62, 0}}, 0.018) }),
		In(c.Wheat, Both { Rod({{0.2, -0.2, 0.24}, {0.2, 1.55, 0.22}}, 0.014, 4) }),
	}
	return {
		size = 1, girth = 0.9, stoop = 7, skin = c.SkinDark, hair = '#33282A', style = 'Locks', smile = 1.6,
		top = c.Amber, arms = '#4F9A94', legs = '#8A4F6E', shorts = true,
		wears = { Clothes.Spots({ c.Red, c.ClothBlue, c.Leaf, c.Violet, size = 0.085 }, 11), Clothes.OnBack(pack) },
	}
end

-- Otto Blink, the photographer, with his tripod and black cloth.
function people.Dcj_01()
	local legs = {}
	for i = 1, 3 do legs[i] = Rod({{0, 0.62, 0}, {0.12 * math.sin(i * 2.1), -0.55, 0.12 * math.cos(i * 2.1)}}, 0.018, 5) end
	local camera = Group {
		at = {-0.08, 0, 0.06}, turn = {0, 0, 8},
		In(c.Wood, { legs, Slab({0.26, 0.24, 0.24}, {0, 0.74, 0}) }),
		In(c.Brass, Cylinder { radius = 0.07, height = 0.12, at = {0, 0.74, 0.1}, turn = {90, 0, 0}, sides = 10 }),
		In('#2B2833', Ball({0.36, 0.5, 0.26}, {0, 0.66, -0.13}, 4)),
	}
	return {
		size = 1.06, head = 0.94, girth = 0.92, stoop = 17, skin = c.Skin, hair = '#2B2833', style = 'Quiff',
		beard = 'Moustache', nose = 1.4, eyeSize = 0.85, top = '#8A64B4', legs = '#4A3F60',
		wears = {
			Clothes.Skirt('#8A64B4', -0.24, 0),
			Clothes.BowTie(c.Yellow),
			Clothes.Buttons(c.Yellow),
			Clothes.InHand(camera),
		},
	}
end

local look = people[name]()
look.hat = name
return Figure(name, look)
