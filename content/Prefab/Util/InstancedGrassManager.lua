Object 'InstancedGrassManager' { InstancedGrassManager {
	mesh = 'Assets/GrassData/Tuft.lua', farMesh = 'Assets/GrassData/Tuft.lua?{blades=4, segments=1, width=0.12}',
	cutMesh = 'Assets/GrassData/Tuft.lua?{height=0.08, segments=1, width=0.06, mown=true}',
	material = 'Assets/materials/Meadow.lua', cutMaterial = 'Assets/materials/Meadow.lua', farSwitchDistance = 22,
} }
