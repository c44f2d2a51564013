-- The farm: low hedges around fields that have waited fifty years. The fields, the house and the barn come with
-- the game's state.
local land = Include 'village/Kit'
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local Yard = Include 'models/scenery/Yard'

local function Gate()
	return land.Built('FarmGate', land.On(42, 0), s.Pair(function(side) return {
		s.Soft({0.26, 1.35, 0.26}, {0, 0, side * 1.85}, c.WoodDark, { topColor = c.Wood, solid = true }),
		s.Ball(0.15, {0, 1.45, side * 1.85}, c.RoofRed),
		Group {
			at = {0.1, 0, side * 1.85},
			turn = {0, -side * 12, 0},
			s.Times(3, function(i) return s.Box({1.6, 0.1, 0.05}, {0.8, i * 0.28 - 0.05, 0}, c.White) end),
			s.Box({1.7, 0.09, 0.06}, {0.8, 0.5, 0}, c.White, { turn = {0, 0, 21} }),
			s.Box({0.09, 0.85, 0.07}, {1.58, 0.14, 0}, c.White),
			s.Block({1.6, 1.5, 0.1}, {0.8, 0, 0}),
		},
	} end), MeshCollider {})
end

-- The pasture's fence stands once there is a barn. Until then, ways lead across.
local function PastureFence()
	local points, sides = Include('village/farm/Places').pasture, {}
	for i = 2, #points do
		local from, to = points[i - 1], points[i]
		sides[i - 1] = Object 'Side' {
			NavMeshObstacle {
				form = 'Box', center = land.On((from[1] + to[1]) / 2, (from[2] + to[2]) / 2, 0.5),
				size = {math.abs(to[1] - from[1]) + 0.2, 1, math.abs(to[2] - from[2]) + 0.2},
			},
			land.Line('Fence', {from, to}),
		}
	end
	return sides
end

return {
	Gate(), land.Line('Hedge', {{42, -38.8}, {42, -2}}), land.Line('Hedge_2', {{42, 2}, {42, 36}}),
	land.Put('Mailbox', 50, -3),
	land.Put('ShippingBox', 46, -3),
	land.Put('Bell', 78.5, -3),
	land.Lantern('Ft_my_house_01', 51.8, -2.3),
	Object 'Pasture' {
		Placement { id = 'Area_001_ExpansionField_06' },
		PastureFence(),
		land.Put('Trough', 92, -6),
	},

	land.Put('Washing', 63.5, -9, 8),
	land.Put('Woodpile', 46.5, -7.5),
	land.Put('Stump', 48, -5.8),
	land.Put('Barrow', 64, -3.2, 20),
	land.Put('Bench_2', 58.6, -3.4),
	land.Put('Scarecrow', 59, 13.6),
	land.Put('Hive', 44.2, -11),
	land.Put('Hive', 45.4, -11.8),
	land.Put('BirdTable', 47.8, -10),
	land.Put('Cart', 90, 3.8, 160),
	land.Several('Bale', { {87.5, 26, 10}, {88.4, 27, 80}, {73, 13.5, 30} }),
	land.Several('Rick', { {91, 30} }),
	land.Put('Milestone', 93, -2.2),
	land.Put('Crate', 44.4, -3.2, 12),
	land.Several('Oak', { {45, -15.5, 40, 1.15}, {63, -15, 160}, {77, -31, 80, 1.2} }),
	land.Several('Oak_2', { {93, 22, 0, 1.1}, {92, 10.5, 90} }),
	land.Put('Cherry', 60.5, -12.5, 30),
	land.Several('Roses', { {43.6, -5.2}, {65.5, -6.2, 90}, {59.2, 24.6}, {43.6, 5} }),
	land.Several('Bush', { {77.8, -9}, {86.5, 13.6}, {44, 22}, {73, 35}, {59, 35} }),
	land.Several('Lupins', { {49.2, -3.4}, {43.3, -2.6}, {77.9, -3.4}, {57.9, -2.8}, {43.3, 2.8} }),
}
