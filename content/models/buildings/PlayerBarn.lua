-- The player's barn: a heap of beams at first, then red, with a windmill on its shoulder.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local b = Include 'models/buildings/Kit'
local Plants = Include 'models/scenery/Plants'
local Stones = Include 'models/scenery/Stones'
local Yard = Include 'models/scenery/Yard'
local Ways = Include 'land/Ways'
local v = Include 'tables/shared/Village'
local _, number = ...

local level, red = tonumber(number), '#BE5544'

local function Heap()
	return Object 'Beams' {
		layer = 'StageObject', position = {v.Barn.door[1], v.Dell, v.Barn.door[2]}, MeshCollider {},
		NavMeshObstacle { form = 'Box', center = {0, 1, -2.4}, size = {6, 2, 4.4} },
		MeshRenderer {
			mesh = Shapes {
				outdoors = true,
				s.Block({6, 2, 4.4}, {0, 0, -2.4}),
				s.Pair(function(side)
					return {
						s.At({side * 1.9, 0, -0.3}, 0, Stones.Courses(2.2, 0.3, 0.35, side + 3)),
						s.At({side * 3, 0, -2.4}, 90, Stones.Courses(4.2, 0.5, 0.35, side + 6)),
						s.Soft({0.22, 1.5 + side * 0.5, 0.22}, {side * 2.9, 0, -0.4}, c.WoodDark, { turn = {0, 0, side * 6} }),
					}
				end),
				s.Times(11, function(i)
					return s.Soft({3.6, 0.2, 0.24}, {i * 7 % 5 * 0.4 - 0.8, 0.1 + i * 0.06, -1.4 - i * 5 % 7 * 0.32},
						s.Nth({c.Bark, c.BarkPale, '#9C5646'}, i), { turn = {0, i * 47 % 80 - 40, i * 13 % 24 - 12} })
				end),
				Group { at = {-1.6, 0.45, -0.75}, turn = {-25, 10, 0}, Yard.Wheel(0.5) },
				s.Times(7, function(i)
					return s.At({i * 0.8 - 3.2, 0, -0.7 - i * 3 % 4}, i * 40,
						i % 2 == 0 and Plants.Fern(i) or Plants.Lupins(i), 1.3)
				end),
			},
		},
	}
end

local function Sails(at)
	return Object 'Sails' {
		position = at, Windmill {},
		MeshRenderer {
			mesh = Shapes {
				floats = true,
				s.Plate(0.14, 0.2, {0, 0, -0.1}, c.WoodDark),
				s.Times(4, function(i)
					return Group {
						turn = {0, 0, i * 90},
						s.Box({0.06, 1.45, 0.06}, {0, 0, 0}, c.WoodDark),
						s.Box({0.42, 1.05, 0.02}, {0.22, 0.38, 0}, c.ClothCream),
						s.Times(4, function(k) return s.Box({0.46, 0.025, 0.04}, {0.22, 0.05 + k * 0.34, 0}, c.Wood) end),
					}
				end),
			},
		},
	}
end

local function Barn()
	local width, depth = table.unpack(v.Barn[level].size)
	local nave, mill = math.min(width, 7), width / 2 - 0.9
	return b.Building('PCRanch_Lv' .. level, {
		door = red, frame = c.White, way = Ways.IntoBarn, fades = {'Sails'},
		b.Walls { width = nave, depth = depth, height = 2.7, color = red, face = 'boards', trim = c.White },
		b.Roof {
			width = nave, depth = depth, y = 2.7, rise = 2.4, color = '#7E7068', cover = 'slate', gable = red,
			trim = c.White, gabled = true,
		},
		s.Box({1.1, 1, 0.08}, {0, 2.85, 0}, c.White),
		s.Box({0.9, 0.8, 0.1}, {0, 2.95, 0}, '#2E2420'),
		s.Ball({0.85, 0.35, 0.35}, {0, 3, 0.05}, c.RoofStraw, { puff = 0.05, puffSize = 0.08 }),
		s.Pair(function(side)
			return {
				b.Window { at = {side * 2.3, 1.5}, height = 0.65 },
				s.Box({0.09, 2.3, 0.09}, {side * 1.15, 0.1, 0.03}, c.White, { turn = {0, 0, side * 17} }),
				width > nave and {
					b.Walls {
						width = (width - nave) / 2, depth = depth - 0.6, height = 2.2, x = side * (width + nave) / 4,
						z = -0.3, color = red, face = 'boards', trim = c.White,
					},
					b.Roof {
						width = (width - nave) / 2, depth = depth - 0.6, y = 2.2, x = side * (width + nave) / 4,
						z = -0.3, rise = 1.1, color = '#7E7068', cover = 'slate', gable = red, trim = c.White,
					},
				} or {},
			}
		end),
		s.Post(0.55, 2.2, {mill, 2.3, -0.7}, c.White, { top = 0.38 }),
		s.Post(0.55, 0.6, {mill, 4.5, -0.7}, c.RoofRed, { top = 0.02 }),
		s.Plate(0.06, 1, {mill, 4, -0.5}, c.WoodDark),
		s.At({-2.6, 0, 0.55}, 5, Yard.Bale()),
		s.At({2.2, 0, 0.45}, 0, Yard.Bucket()),
		objects = {
			PlayerAnimalHouse { windmill = 'Sails' },
			Sails {mill, 4, 0.5},
			NavMeshObstacle { form = 'Box', center = {0, 1, -depth / 2}, size = {width, 2, depth} },
			b.InTheWay(-2.6, 0.55, 1, 0.7),
		},
	})
end

if level == 0 then Heap() else Barn() end
