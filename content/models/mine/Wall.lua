-- A stretch of wall along x, which begins at z 0 and faces away from its floor, a corner, or a post beside an opening.
-- Each has a tall form and a low one, for when it stands between the camera and the floor.
local name, set, kind = ...
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local Chance = Include 'models/parts/Chance'
local kit = Include 'models/mine/Kit'
local colors, seed = kit.sets[tonumber(set)], #kind * 7 + kind:byte() + set

local function Rock(height)
	local chance = Chance(seed)
	if kind == 'Corner' then return kit.Crag({1.35, height * 1.05, 0.95}, {0, -0.2, 0.45}, colors.rock, seed) end
	if kind == 'Joint' then return kit.Crag({0.6, 0.5, 0.5}, {0, -0.2, 0.1}, s.Shade(colors.rock, 0.9), seed) end
	return s.Times(3, function(i)
		local x = i - 2
		return {
			s.Box({1, 0.5, 0.4}, {x, -0.4, 0.2}, s.Shade(colors.rock, 0.5)),
			kit.Crag({1.25, height * chance(0.84, 1.1), 0.8}, {x, -0.2, 0.4 + chance(-0.04, 0.06)},
				s.Shade(colors.rock, chance(0.9, 1.1)), seed + i, chance(-12, 12)),
			kit.Crag({chance(0.45, 0.8), height * chance(0.14, 0.3) + 0.2, 0.5}, {x + chance(-0.3, 0.3), -0.2, 0.16},
				colors.rock, seed - i, chance(-30, 30)),
		}
	end)
end

local function Prop(x, height)
	return s.Soft({0.24, height, 0.24}, {x, 0, -0.04}, c.WoodDark, { topColor = c.Wood, stray = 0.015 })
end

-- What a wall of that height bears.
local extras = {
	Lamp = function(height)
		return {
			Prop(0, height - 0.2),
			height > 1 and { s.Box({0.07, 0.07, 0.45}, {0, 1.86, -0.3}, c.WoodDark), kit.Lantern {0, 1.45, -0.42} }
				or kit.Lantern {0, height - 0.2, -0.04},
		}
	end,
	Joint = function(height) return Prop(0, height * 0.7) end,
	Timber = function(height)
		return {
			Prop(-1.1, height - 0.3),
			Prop(1.1, height - 0.3),
			s.Soft({2.8, 0.22, 0.28}, {0, height - 0.45, -0.06}, c.Wood, { stray = 0.02 }),
		}
	end,
	Crystal = function(height)
		return {
			kit.Crystals({-0.5, 0.1, 0}, colors.crystal, math.min(1.2, height)),
			kit.Crystals({0.7, height * 0.5, 0.05}, colors.crystal, 0.65),
		}
	end,
}

local function Form(form, height, active)
	return Object(form) {
		active = active,
		MeshRenderer { mesh = Shapes { floats = true, Rock(height), extras[kind] and extras[kind](height) or {} } },
	}
end

Object(name) {
	MineWall { tall = 'Tall', low = 'Low' },
	Form('Tall', 2.5, true),
	Form('Low', 0.8, false),
	kind == 'Lamp' and kit.Lamplight {0, 1.6, -0.9} or {},
}
