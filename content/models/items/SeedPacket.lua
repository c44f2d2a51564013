-- A paper packet of seed with its crop on the front: Item_Seed_Tnp_01. Sed_01_01 is one without a picture.
local key = ...
local c = Include 'style/Palette'
local Looks = Include 'models/crops/Looks'
local Plants = Include 'models/crops/Plants'

local kind, variety = key:match '^Item_Seed_(%a+)_(%d+)'
local look = kind and Looks.Of(kind, math.max(tonumber(variety), 1))

Object(key) {
	MeshRenderer {
		mesh = Shapes {
			floats = true,
			Box { size = {0.27, 0.36, 0.04}, at = {0, 0.18, 0}, round = 0.018, color = c.PaperEdge, topColor = c.PaperShade },
			Box {
				size = {0.28, 0.065, 0.05}, at = {0, 0.335, 0}, round = 0.012,
				color = look and look.family == 'Flower' and c.Pink or c.Leafy,
			},
			Box { size = {0.21, 0.24, 0.046}, at = {0, 0.16, 0}, round = 0.01, color = c.Sky, topColor = c.Paper },
			look and Group { at = {0, 0.055, 0.028}, scale = {0.5, 0.46, 0.1}, Plants.Harvest(look) } or {},
		},
	},
}
