-- A cave for resting, at the bottom of a section: a lake at its far end, a bench, the way out and the way on.
local name, set, columns, rows = ...
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local Chance = Include 'models/parts/Chance'
local Spot = Include 'fishing/Spot'
local kit = Include 'models/mine/Kit'
set, columns, rows = tonumber(set), tonumber(columns), tonumber(rows)

local colors, chance = kit.sets[set], Chance(set + columns)
local width, depth = columns * kit.CELL, rows * kit.CELL
local SURFACE = -0.22
local lake = depth / 2 -- its breadth; the bank is the other half, and the shore runs along z 0
local spots = columns > 8 and { -width / 4, width / 4 } or { 0 }

local function Shore(i)
	local x, size = i * 0.9 - 0.45 - width / 2, chance(0.9, 1.4)
	return kit.Crag({size, chance(0.55, 0.75), chance(0.6, 1)}, {x, -0.55, chance(-0.3, -0.1)},
		s.Shade(colors.rock, 1.25), i, chance(-30, 30))
end

local function Islet(i)
	local at = {(i - 0.5) * width / 4 - width / 2 + chance(-0.8, 0.8), -0.9, 0.7 - lake}
	return {
		kit.Crag({1.3, 1, 1}, at, colors.rock, i, i * 40),
		kit.Crystals({at[1], 0.05, at[3]}, colors.crystal, chance(1.3, 2.1)),
	}
end

Object(name) {
	MineRestAreaControll { start = 'Start', nextStair = 'WayOn', fishing = 'FishingSpots' },
	Object 'Start' { position = {0, 0, 1.8} },
	kit.Floor(set, width, depth - lake, (depth - lake) / 2),
	Object 'Bank' {
		layer = 'Stage',
		BoxCollider { center = {0, -0.25, (depth - lake) / 2}, size = {width, 0.5, depth - lake} },
	},
	Object 'Shore' {
		layer = 'RoadClosed', tag = 'IgnoreTouch',
		BoxCollider { center = {0, 0.4, -0.1}, size = {width, 0.8, 0.4} },
	},
	s.Times(4, function(i)
		local side = kit.Sides(columns, rows)[i]
		return Object(side.name) { rotation = {0, side.yaw, 0}, kit.Run(set, side, 1, side.stretches) }
	end),
	s.Pair(function(x) return s.Pair(function(z) return kit.Corner(set, x * width / 2, z * depth / 2) end) end),

	Object 'Lake' {
		MeshRenderer {
			mesh = Shapes {
				floats = true,
				s.Times(width // 0.9, Shore),
				s.Times(4, Islet),
				s.Box({width + 1, 0.2, lake + 1}, {0, -1.4, -lake / 2}, '#1E4A58', { fineness = 6, glow = 0.25 }),
				s.Box({width + 0.8, 0.01, lake + 0.4}, {0, SURFACE, -lake / 2 - 0.2}, '#3E9AA8', {
					fineness = 6, glow = 0.15, material = 'Assets/materials/MineWater.lua',
				}),
			},
		},
		Object 'Shimmer' { position = {0, 1.5, -lake / 2}, Light { color = colors.crystal, intensity = 0.9, range = 10 } },
	},
	Object 'FishingSpots' {
		s.Times(#spots, function(i)
			return Spot('Spot' .. i, {
				spot = 'Mine_Lake_001', position = {spots[i], SURFACE, -2.9}, stand = {spots[i], 0, 0.8}, radius = 1.8,
			})
		end),
	},

	Object 'Camp' {
		layer = 'StageObject', position = {#spots > 1 and 0 or -2.6, 0, 1.2}, MeshCollider {},
		kit.Lamplight {0, 1.4, 0.6},
		MeshRenderer {
			mesh = Shapes {
				floats = true,
				s.At({0, 0, 0}, 0, {
					s.Soft({1.5, 0.1, 0.45}, {0, 0.36, 0}, c.Wood),
					s.Block({1.5, 0.8, 0.45}, {0, 0, 0}),
					s.Pair(function(side) return s.Post(0.16, 0.36, {side * 0.55, 0, 0}, c.Bark) end),
					kit.Lantern {-0.5, 0.46, 0},
					s.Post(0.08, 0.13, {0.35, 0.46, 0}, c.ClothRed),
				}),
			},
		},
	},
	Copy 'Assets/models/mine/UpStair.lua' { position = {4, 0, 3.8} },
	Object 'WayOn' {
		position = {-4, 0, 3.8}, Copy 'Assets/models/mine/DownStair.lua' {},
		-- Nobody steps onto the air in the shaft.
		Object 'Shaft' {
			layer = 'RoadClosed', tag = 'IgnoreTouch', BoxCollider { center = {0, 0.4, 0}, size = {0.9, 0.8, 0.9} },
		},
	},
}
