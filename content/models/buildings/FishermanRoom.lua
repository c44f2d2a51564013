-- Eskil's: tarred boards under the first boat he ever owned.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local b = Include 'models/buildings/Kit'
local Shore = Include 'models/scenery/Shore'
local Yard = Include 'models/scenery/Yard'

b.Building('FishermanRoom', {
	door = c.RoofBlue, frame = c.White, smoke = {2.2, 4.5, -2.5},
	b.Walls { width = 6.4, depth = 4.4, height = 2.2, color = '#6B6660', face = 'boards', trim = c.White },
	Group {
		at = {0, 2.15, -2.2}, scale = {4.5, 1, 2.85},
		s.Post(1, 0.1, {0, 0, 0}, c.WoodDark, { sides = 28 }),
		s.Times(7, function(i)
			local low, high = math.cos((i - 1) * 0.215), math.cos(i * 0.215)
			local y = math.sin((i - 1) * 0.215) * 1.9
			return s.Turned({{low, y}, {low + 0.012, y + 0.02}, {high, math.sin(i * 0.215) * 1.9 + 0.02}}, {0, 0, 0},
				i == 1 and c.White or i == 2 and c.ClothRed or s.Shade(c.RoofBlue, 0.86 + i % 2 * 0.14), { sides = 28 })
		end),
	},
	s.Rod({{-4.6, 2.2, -2.2}, {-3.6, 3.4, -2.2}, {0, 4.12, -2.2}, {3.6, 3.4, -2.2}, {4.6, 2.2, -2.2}}, 0.11, c.WoodDark),
	s.Post(0.11, 1, {2.2, 3.5, -2.5}, c.Iron),
	b.Porthole({-1.4, 1.35, 0}, 0.32, c.Brass),
	b.Porthole({-2.45, 1.35, 0}, 0.32, c.Brass),
	Shore.Net(1.6, 1.2, {2.2, 1.9, 0.12}),
	s.At({1.1, 1.25, 0.12}, 0, Shore.Lifebelt()),
	s.At({-2.6, 0, 0.5}, 10, Shore.Creel()),
	s.At({-2.5, 0.4, 0.5}, -15, Shore.Creel()),
	s.At({2.8, 0, 0.55}, 0, Yard.Barrel(1)),
	s.At({2.8, 0.78, 0.55}, -40, Shore.Gull()),
})
