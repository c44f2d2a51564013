-- The Furlongs': thatch down to the ground, and rosettes on the door.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local b = Include 'models/buildings/Kit'
local Plants = Include 'models/scenery/Plants'
local Street = Include 'models/scenery/Street'
local Yard = Include 'models/scenery/Yard'

local function House(isFar)
	return {
		s.Block({9, 2, 6}, {0, 0, -3}),
		b.Walls { width = 8, depth = 6, height = 0.7, color = c.Plaster },
		b.Roof {
			width = 8.2, depth = 6, y = 0.5, rise = 4.2, over = 0.32, color = c.RoofStraw, cover = 'thatch', gabled = true,
			isFar = isFar,
		},
		b.Chimney({1.4, 3, -4}, 2.5),
		s.Box({4.2, 0.15, 0.1}, {0, 2.35, 0}, c.Timber),
		s.Pair(function(side)
			return {
				s.Box({0.12, 2.4, 0.08}, {side * 0.95, 0, 0}, c.Timber),
				b.Window { at = {side * 1.85, 1.3}, width = 0.75, height = 0.7, flowers = 'petal2' },
				s.At({side * 3.1, 0, 0.5}, 0, Plants.Lupins(side + 2), 1.2),
			}
		end),
		b.Window { at = {0, 3.1}, width = 0.6, height = 0.6 },
		s.Times(3, function(i)
			return Group {
				at = {0.8, 0.7 + i * 0.36, 0.1},
				s.Plate(0.1, 0.03, {0, 0, 0}, s.Nth({c.Red, c.Blue, c.Yellow}, i)),
				s.Plate(0.05, 0.04, {0, 0, 0}, c.White),
				s.Box({0.07, 0.2, 0.02}, {0, -0.24, 0}, s.Nth({c.Red, c.Blue, c.Yellow}, i)),
			}
		end),
		s.Times(4, function(i) return s.Ball(0.075, {-0.82 + i % 2 * 0.06, 1.85 - i * 0.13, 0.16}, c.Amber) end),
		s.At({-1.3, 0, 0.6}, 0, s.Ball({0.6, 0.45, 0.6}, {0, 0.2, 0}, c.Pumpkin, { topColor = c.Amber, solid = true })),
	}
end

b.Building('FarmerRoom', { door = c.DoorRed, smoke = {1.4, 5.9, -4}, coarse = House(true), House(false) })
