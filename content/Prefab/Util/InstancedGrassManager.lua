local tall = 'Assets/GrassData/Tuft.lua?{height=0.62, ears=5, width=0.085}'
Object 'InstancedGrassManager' { InstancedGrassManager {
	mesh = tall, farMesh = tall,
	cutMesh = 'Assets/GrassData/Tuft.lua?{height=0.08, segments=1, width=0.06, mown=true}',
	material = 'Assets/materials/Meadow.lua', cutMaterial = 'Assets/materials/Meadow.lua', farSwitchDistance = 22,
} }
