-- The low grass of the whole village.
local far = 'Assets/GrassData/Tuft.lua?{blades=4, segments=1, width=0.12}'

return Object 'Meadow' { InstancedGrassRenderer {
	data = 'Assets/GrassData/Meadow.asset', colors = 'Assets/GrassData/ColorSet/Meadow.asset',
	mesh = 'Assets/GrassData/Tuft.lua', farMesh = far, cutMesh = far, farCutMesh = far,
	material = 'Assets/materials/Meadow.lua', farSwitchDistance = 22,
} }
