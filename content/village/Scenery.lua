-- All of the village that doesn't belong to the player: for play, and for the title.
local land = Include 'village/Kit'

local districts = {}
for i, name in ipairs { 'Farm', 'Meadows', 'Market', 'Furlongs', 'LowLane', 'Strand', 'Tops', 'Inkwell', 'Wilds' } do
	districts[i] = Object(name) { Include('village/districts/' .. name) }
end

Object 'Scenery' {
	land.Ground(), districts,
	-- The waters mirror the sky alone: cameras look down on them, and so past all that stands on the banks.
	Object 'Reflection' { position = {12, 5, 12},
		ReflectionProbeBake {
			boxSize = {400, 100, 400}, resolution = '_128', cullingMask = {}, updateReflectionEveryNSeconds = 2,
		},
	},
}
