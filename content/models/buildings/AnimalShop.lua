-- Fenn's: low, stone and turfed, with a hen for a vane.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local b = Include 'models/buildings/Kit'
local Yard = Include 'models/scenery/Yard'

b.Building('AnimalShop', {
	door = c.ClothGreen, smoke = {2.4, 4.6, -2.5},
	b.Walls { width = 7, depth = 5, height = 2.3, color = c.Stone, face = 'stone', trim = c.WoodDark },
	b.Roof { width = 7, depth = 5, y = 2.3, rise = 1.2, over = 0.25, color = c.GrassDark, cover = 'turf', gable = c.Wood },
	b.Chimney({2.4, 2.8, -2.5}, 1.4),
	s.Rod({{-1.5, 2.7, -0.8}, {-1.5, 3.5, -0.8}}, 0.02, c.HairDark),
	s.Rod({{-1.85, 3.3, -0.8}, {-1.15, 3.3, -0.8}}, 0.018, c.Brass),
	s.At({-1.5, 3.42, -0.8}, 80, Yard.Hen(3)),
	s.Pair(function(side) return b.Window { at = {side * 2.2, 1.35, 0.03}, height = 0.7, shutters = c.ClothGreen } end),
	b.Sign(1.1, 1.55, c.ClothGreen, s.Ball({0.32, 0.42, 0.06}, {0, 0, 0}, c.White)),
	b.Lamp(-0.95, 1.45),
	s.At({-2.5, 0, 0.55}, 0, Yard.Bale()),
	s.At({-2.4, 0.48, 0.55}, 30, Yard.Hen(2)),
	s.Times(2, function(i)
		return s.Turned({{0.19, 0}, {0.19, 0.42}, {0.11, 0.55}, {0.14, 0.68}, {0, 0.7}}, {2.1 + i * 0.45, 0, 0.4},
			c.Iron, { topColor = c.Steel, shine = 0.5, solid = true })
	end),
})
