-- Widow Amsel's cottage, and what the player makes of it: it gains a wing, then dormers.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local b = Include 'models/buildings/Kit'
local Plants = Include 'models/scenery/Plants'
local Yard = Include 'models/scenery/Yard'
local Ways = Include 'land/Ways'
local v = Include 'tables/shared/Village'
local _, number = ...

local level = tonumber(number)
local width, depth = table.unpack(v.House[level].size)
local middle = level == 3 and 4.6 or 5 -- the cottage itself

local function Wing(side, wing, height, rise)
	local x = side * (width - wing) / 2
	return {
		b.Walls { width = wing, depth = depth - 0.6, height = height, x = x, z = -0.3, color = c.Plaster, face = 'timber' },
		b.Roof {
			width = wing + 1, depth = depth - 0.6, y = height, x = x - side * 0.5, z = -0.3, rise = rise,
			color = c.RoofRed,
		},
		b.Window { at = {x + side * 0.05, 1.4, -0.3}, width = level == 3 and 1.1 or 0.65, flowers = 'petal2' },
		level == 3 and b.Dormer({x, height + 0.3, -0.7}, c.RoofRed) or {},
	}
end

b.Building('PCRoom_Lv' .. level, {
	door = c.Door, way = Ways.IntoHouse, smoke = {-1.4, 5.4, -2.6},
	b.Walls { width = middle, depth = depth, height = 2.4, color = c.Plaster, face = 'timber' },
	b.Roof { width = middle, depth = depth, y = 2.4, rise = level == 3 and 2.9 or 2.2, color = c.RoofRed, gabled = true },
	b.Chimney({-1.4, 3, -2.6}, 2),
	b.Porthole({0, 3.15, 0}, 0.3),
	s.Pair(function(side) return b.Window { at = {side * 1.55, 1.4}, width = 0.62, flowers = 'petal' } end),
	b.Lamp(0.85, 1.65),
	b.Ivy(-middle / 2, 2.4, 2, 'petal'),
	level == 2 and s.Pair(function(side) return Wing(side, 1.6, 2.1, 1.3) end) or {},
	level == 3 and s.Pair(function(side) return Wing(side, 2.8, 2.4, 2.1) end) or {},
	s.At({1.15, 0, 0.55}, 0, Yard.Pot(2), 0.9),
	s.At({width / 2 + 0.45, 0, -0.6}, 0, Yard.Barrel(2)),
	objects = {
		NavMeshObstacle { form = 'Box', center = {0, 1, -depth / 2}, size = {width, 2, depth} },
		b.InTheWay(1.15, 0.55, 0.45),
		b.InTheWay(width / 2 + 0.45, -0.6, 0.7),
	},
})
