-- Those whom the player can marry, besides Toni. Their second model wears wedding clothes.
local name, who, clothes = ...
local c = Include 'style/Palette'
local Paint = Include 'models/people/kit/Paint'
local Figure = Include 'models/people/kit/Figure'
local Clothes = Include 'models/people/kit/Clothes'
local Hats = Include 'models/people/kit/Hats'
local Wedding = Include 'models/people/kit/Wedding'
local hearts = Include 'LuaScript/Modules/HeartEvents'
local In, Ball, Both, Slab, Ring = Paint.In, Paint.Ball, Paint.Both, Paint.Slab, Paint.Ring

local people = {}

-- Caspar Dill, the cook.
function people.Ygo()
	return {
		size = 1.02, girth = 1.2, belly = 0.05, skin = c.SkinTan, hair = '#332B30', style = 'Curls', nose = 1.3,
		top = c.White, legs = '#6C7480', accent = c.Red,
		wears = {
			Clothes.Buttons('#4A4448', 0.05),
			Clothes.Skirt(c.ClothCream, -0.26, 0.01),
			Clothes.Scarf(c.Red, 0.06),
			Hats.Toque(),
		},
	}
end

-- The plank for which Hedda finds a place as soon as she is engaged.
local function Plank(body)
	local plank = In(c.WoodLight, Slab({0.06, 0.17, 1.25}, {0, 0, 0}, {-10, 14, -16}))
	return Object 'Plank' {
		ChangedByStory { flag = hearts.Hedda.flags + hearts.ENGAGED, before = 'OnHerShoulder', after = 'OnTheShelf' },
		Object 'OnHerShoulder' { MeshRenderer { mesh = Shapes { plank } } },
		Object 'OnTheShelf' {},
	}, {body.shoulder + 0.13, body.Y(0.43), -0.14}
end

-- Hedda Plumb, the joiner.
function people.Brd()
	return {
		size = 1.1, head = 0.93, girth = 1.24, skin = c.SkinLight, hair = c.HairBlond, style = 'Plait',
		eyes = '#5A86B0', lashes = true, smile = 0.3, top = '#D39A3C', sleeves = 'short', legs = '#7A6248',
		boots = true, accent = '#D39A3C',
		wears = { Clothes.Belt(c.Leather, c.Steel), Clothes.Collar(c.ClothCream) },
		onBack = clothes ~= '02' and Plank or nil,
	}
end

-- Ivo Fenn, the vet.
function people.Sro()
	local chick = Group {
		at = {0.02, 0.52, 0},
		In(c.Yellow, { Ball({0.17, 0.14, 0.19}), Ball(0.12, {0, 0.1, 0.04}) }, 0.3),
		In(c.Orange, Ball({0.035, 0.025, 0.05}, {0, 0.09, 0.105}, 2)),
		In(c.Eye, Both { Ball(0.018, {0.032, 0.115, 0.088}, 2) }),
	}
	return {
		size = 1.17, head = 0.86, girth = 0.8, trunk = 1.08, skin = c.SkinDark, hair = '#2A2429', style = 'Crop',
		smile = 0.5, top = '#5E9460', legs = '#5A5048', boots = true, accent = '#5E9460',
		wears = {
			Clothes.Skirt('#5E9460', -0.38, 0.01),
			Clothes.Buttons(c.ClothCream),
			Clothes.Collar(c.ClothCream),
			Clothes.OnHead(chick),
		},
	}
end

-- Trudy Furlong, the grower.
function people.Ana()
	return {
		size = 0.9, head = 1.06, girth = 0.94, skin = c.SkinTan, hair = c.HairBrown, style = 'Tail', eyes = '#8A9440',
		lashes = true, smile = 1.4, top = c.White, sleeves = 'short', legs = '#CF4A3E', boots = true, accent = c.Red,
		wears = { Clothes.Dungarees '#CF4A3E', Hats.Straw(0.6, c.Leaf) },
	}
end

-- Nils Okoro, the deckhand.
function people.Hrt()
	local lifebelt = function(body)
		local marks = {}
		for i = 1, 4 do marks[i] = Group { turn = {0, 45 + i * 90, 0}, Ball({0.13, 0.135, 0.135}, {0, 0, 0.27}) } end
		return Group {
			at = {0, body.Y(0.03), 0}, turn = {6, 0, -12},
			In(c.White, Ring(0.27, 0.125), 0.3),
			In(c.Red, marks, 0.3),
		}
	end
	return {
		size = 1.2, head = 0.86, girth = 1.1, skin = c.SkinDark, hair = '#3A2C2A', style = 'Shaved', smile = 1.4,
		brows = 1.3, top = '#F2C63E', legs = '#35486A', boots = true, shoes = '#2F3440', accent = '#F2C63E',
		wears = { Clothes.Skirt('#F2C63E', -0.26, 0.02), Clothes.Scarf('#35486A', 0.02), lifebelt },
	}
end

-- Paloma Gannet, the glassblower.
function people.Mrk()
	return {
		size = 1.07, head = 0.93, girth = 0.82, skin = c.Skin, hair = '#2B2833', style = 'Bob', eyes = '#3F8A8A',
		lashes = true, smile = 0.2, top = '#2F9490', legs = '#34484F', boots = true, gloves = '#B9895A',
		accent = '#2F9490',
		wears = { Clothes.Belt(c.HairDark, c.Brass), Clothes.Scarf(c.Amber, 0.16), Hats.Goggles() },
	}
end

local look = people[who]()
if clothes ~= '02' then look.hat = name end
return Figure(name, clothes == '02' and Wedding(look, look.lashes, look.accent) or look)
