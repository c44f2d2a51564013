-- A crop on its tile: Tnp_01_03 is the plain turnip in its third phase, Pto_01_04_Giant the giant potato.
local key = ...
local Looks = Include 'models/crops/Looks'
local Plants = Include 'models/crops/Plants'

local kind, variety, phase = key:match '^(%a+)_(%d+)_(%d+)'
local giant = key:match '_Giant$'
local look = Looks.Of(kind, tonumber(variety))
local phases = Plants.PhasesOf(kind)
phase = giant and phases or tonumber(phase)

return Object(key) {
	MeshRenderer {
		mesh = Shapes {
			coarse = 0.05,
			Group {
				scale = giant and 3.2 or 1,
				material = phase >= phases and 'Assets/materials/RipeCrop.lua' or 'Assets/materials/Crop.lua',
				Plants.InPhase(look, phase, phases),
			},
		},
	},
}
