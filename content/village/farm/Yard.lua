-- Where the farm's water and compost come from, and where the farm ends.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local land = Include 'village/Kit'
local Ways = Include 'land/Ways'
local places = Include 'village/farm/Places'
local Yard = Include 'models/scenery/Yard'

local WATER = '#4FA8D8'

local function Well()
	return {
		s.Times(3, function(course) return s.Times(10, function(i)
			return s.At({0, 0, 0}, i * 36 + course * 18, s.Soft({0.44, 0.21, 0.22}, {0, course * 0.2 - 0.22, 0.6},
				s.Shade('#B5AFA4', 0.88 + (i * 7 + course * 3) % 5 * 0.05)))
		end) end),
		s.Post(0.52, 0.42, {0, 0, 0}, WATER),
		s.Pillar(0.74, 1.6),
		s.Pair(function(side) return {
			s.Soft({0.12, 1.7, 0.12}, {side * 0.68, 0, 0}, c.WoodDark, { topColor = c.Wood }),
			s.Soft({1.75, 0.06, 0.6}, {0, 1.68, side * 0.24}, c.RoofRedDark,
				{ topColor = c.RoofRed, turn = {side * 34, 0, 0} }),
		} end),
		s.Rod({{-0.7, 1.2, 0}, {0.86, 1.2, 0}}, 0.06, c.Wood),
		s.Rod({{0.86, 1.2, 0}, {0.88, 0.98, 0}, {1.05, 0.98, 0}}, 0.025, c.HairDark),
		s.Rod({{-0.14, 1.2, 0}, {0.14, 1.2, 0}}, 0.09, c.WoodLight),
		s.Rod({{0, 1.2, 0.08}, {0, 0.9, 0.08}}, 0.012, c.WoodLight),
		s.At({0, 0.6, 0.08}, 0, Yard.Bucket(), 0.8),
	}
end

local function Pump()
	local iron, light = '#2F6B58', '#4E9679'
	return {
		s.Soft({0.9, 0.12, 1.3}, {0, -0.03, 0.2}, '#B5AFA4'),
		s.Block({0.8, 1.4, 1.1}, {0, 0, 0.25}),
		s.Turned({{0.2, 0}, {0.19, 0.1}, {0.11, 0.18}, {0.1, 0.75}, {0.15, 0.82}, {0.15, 1.1}, {0.07, 1.2}, {0, 1.22}},
			{0, 0.08, -0.15}, iron, { topColor = light }),
		s.Ball(0.05, {0, 1.33, -0.15}, c.Gold),
		s.Rod({{0, 0.98, -0.1}, {0, 1.02, 0.2}, {0, 0.84, 0.32}}, 0.05, light, { smooth = 3 }),
		s.Rod({{0, 1.2, -0.15}, {0.25, 1.28, -0.15}, {0.45, 0.95, -0.15}, {0.52, 0.62, -0.15}}, 0.028, c.HairDark,
			{ smooth = 3 }),
		s.Turned({{0.3, 0}, {0.37, 0.34}, {0.32, 0.34}, {0.3, 0.26}}, {0, 0.08, 0.42}, c.WoodDark,
			{ topColor = c.Wood }),
		s.Post(0.32, 0.02, {0, 0.35, 0.42}, WATER),
	}
end

local function CompostHeap()
	return {
		s.Block({1.9, 1.4, 1.7}, {0, 0, 0}),
		s.Times(3, function(i) return {
			s.Box({1.9, 0.17, 0.06}, {0, i * 0.23 - 0.17, -0.8}, c.Wood),
			s.Pair(function(side) return s.Box({0.06, 0.17, 1.6}, {side * 0.9, i * 0.23 - 0.17, 0}, c.Wood) end),
		} end),
		s.Box({1.9, 0.17, 0.06}, {0, 0.06, 0.8}, c.Wood),
		s.Pair(function(x)
			return s.Pair(function(z) return s.Soft({0.12, 0.85, 0.12}, {x * 0.9, 0, z * 0.8}, c.WoodDark) end)
		end),
		Sphere {
			size = {1.8, 1.5, 1.6}, at = {0, 0.1, 0}, detail = 6, puff = 0.1,
			puffSize = 0.3, color = '#43302A', topColor = '#75553A',
		},
		s.Times(9, function(i)
			return Group {
				turn = {22 + i * 4, i * 137, 0},
				Leaf {
					length = 0.24, width = 0.14, segments = 2, at = {0, 0.88, 0}, turn = {85, 0, 0},
					color = s.Nth({c.Amber, c.Leaf, c.Pumpkin}, i),
				},
			}
		end),
		s.Rod({{0.4, 0.6, 0.2}, {0.75, 1.65, 0.35}}, 0.025, c.WoodLight),
		s.Rod({{0.65, 1.68, 0.35}, {0.85, 1.62, 0.35}}, 0.025, c.WoodDark),
	}
end

local function Source(name, place, shapes, water)
	return land.Built(name, land.On(table.unpack(place)), shapes,
		{ MeshCollider {}, Ways.Use('WaterCharge', 2.1), Object 'EffectPoint' { position = water } })
end

return {
	Source('Well', places.well, Well(), {0, 0.5, 0}),
	Source('Pump', places.pump, Pump(), {0, 0.4, 0.42}),
	land.Built('CompostHeap', land.On(table.unpack(places.heap)), CompostHeap(),
		{ land.Barring('Area_001_CompostHeap', {1.9, 1.4, 1.7}), Ways.Use('Compost', 2.1) }),
	Object 'FarmAreaExit' {
		position = land.On(42, 0, 1), rotation = {0, 90, 0}, scale = {4, 2, 1}, layer = 'IgnoreRaycast',
		BoxCollider { trigger = true },
		FarmAreaExit {},
	},
}
