-- All of the village that doesn't belong to the player: for play, and for the title.
local land = Include 'village/Kit'

local districts = {}
for i, name in ipairs { 'Farm', 'Meadows', 'Market', 'Furlongs', 'LowLane', 'Strand', 'Tops', 'Inkwell', 'Wilds' } do
	districts[i] = Object(name) { Include('village/districts/' .. name) }
end

Object 'Scenery' { land.Ground(), districts }
