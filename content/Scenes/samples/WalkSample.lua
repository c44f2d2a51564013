-- People at their day: one goes for a walk round the well, one hoes, one stands and looks on.
local c = Include 'style/Palette'

Scene { sun = 'Sun' }
Object 'Sun' { rotation = {46, 28, 0}, Light { kind = 'Sun', color = '#FFEBC8', intensity = 1.2 } }
Object 'Air' { SceneAtmosphere { atmosphere = { fogDensity = 0.0045 } } }
Object 'Camera' { tag = 'MainCamera', position = {0.3, 2.7, -9.4}, rotation = {10.5, 0, 0}, Camera { fieldOfView = 32 } }

local ring = {}
for i = 0, 24 do ring[i + 1] = {3 * math.sin(i * math.pi / 12), 0.5 + 3 * math.cos(i * math.pi / 12)} end
Object 'Land' {
	MeshRenderer {
		castsShadow = false,
		mesh = Shapes {
			Ground { size = {60, 60}, cell = 0.75, color = c.Grass, topColor = c.GrassLight },
			Path { points = ring, width = 1.1, color = c.Path, topColor = '#E6CFA6', edgeColor = c.PathEdge },
		},
	},
}

local function Put(name, x, z, yaw)
	Copy('Assets/models/' .. name .. '.lua') { position = {x, 0, z}, rotation = {0, yaw or 0, 0} }
end
Put('Well', 0, 0.5)
Put('Cottage', -5.5, 6.5, 20)
Put('scenery/Cherry', 5, 5.5)
Put('scenery/Oak', 1.2, 8.5)
Put('scenery/Pine', 9, 10)
Put('scenery/Signpost', -4.6, -0.6, 20)
Put('scenery/Lupins', 3.2, -3.6)
Put('scenery/Bush', -7.5, 1.5)

Object 'Ring' {
	position = {0, 0, 0.5},
	Animator { graph = 'Assets/animations/samples/Round.lua' },
	Copy 'Assets/models/Farmer.lua' 'Walker' {
		position = {0, 0, -3}, rotation = {0, -90, 0},
		Animator { graph = 'Assets/animations/samples/Walk.lua' },
	},
}
Copy 'Assets/models/Baker.lua' {
	position = {-2.9, 0, 4.2}, rotation = {0, 165, 0},
	Animator { graph = 'Assets/animations/Person.lua' },
}
Copy 'Assets/models/Farmer.lua' 'Gardener' {
	position = {4.6, 0, 0.6}, rotation = {0, 230, 0},
	Animator { graph = 'Assets/animations/samples/Hoe.lua' },
	At 'Body_Joint/Hips/Spine/Spine0/Spine1/UpperArm.R/LowerArm.R/Hand.R' {
		Object 'Hoe' {
			MeshRenderer {
				mesh = Shapes {
					Tube { points = {{0, -0.04, -0.26}, {0, -0.04, 0.75}}, radius = 0.016, color = c.Wood },
					Box { size = {0.13, 0.17, 0.02}, at = {0, -0.12, 0.73}, turn = {12, 0, 0}, round = 0.008, color = c.Iron },
				},
			},
		},
	},
}
