-- People at their day: one goes for a walk round the well, one hoes, one stands and looks on.
local c = Include 'style/Palette'

Scene { sun = 'Sun' }
Object 'Sun' { rotation = {46, 28, 0}, Light { kind = 'Sun', color = '#FFEBC8', intensity = 1.2 } }
Object 'Air' { SceneAtmosphere { atmosphere = { fogDensity = 0.0045 } } }
Object 'Camera' { tag = 'MainCamera', position = {0.4, 3.6, -10.5}, rotation = {13, 0, 0}, Camera { fieldOfView = 32 } }
Object 'Land' { MeshRenderer { castsShadow = false, mesh = Shapes { Ground { size = {60, 60}, cell = 0.75, color = c.Grass, topColor = c.GrassLight } } } }

local function Put(name, x, z, yaw) Copy('Assets/models/' .. name .. '.lua') { position = {x, 0, z}, rotation = {0, yaw or 0, 0} } end
Put('Well', 0, 0.5)
Put('Cottage', -5.5, 6, 150)
Put('TreeSpring', 5, 5.5)
Put('TreeSummer', 1.2, 8.5)
Put('Pine', 9, 10)
Put('Signpost', -3.9, -1.6, 20)
Put('Flowers', 3.8, -2.6)
Put('Bush', -7.5, 1.5)

Object 'Ring' { position = {0, 0, 0.5}, Animator { graph = 'Assets/animations/samples/Round.lua' },
	Copy 'Assets/models/Farmer.lua' 'Walker' { position = {-3, 0, 0}, Animator { graph = 'Assets/animations/samples/Walk.lua' } },
}
Copy 'Assets/models/Baker.lua' { position = {-2.2, 0, 3.6}, rotation = {0, 160, 0}, Animator { graph = 'Assets/animations/Person.lua' } }
Copy 'Assets/models/Farmer.lua' 'Gardener' { position = {4.2, 0, 1.2}, rotation = {0, 215, 0}, Animator { graph = 'Assets/animations/samples/Hoe.lua' },
	At 'Hips/Spine/UpperArm.R/LowerArm.R/Hand.R' {
		Object 'Hoe' { MeshRenderer { mesh = Shapes {
			Tube { points = {{0, -0.04, -0.26}, {0, -0.04, 0.75}}, radius = 0.016, color = c.Wood },
			Box { size = {0.13, 0.17, 0.02}, at = {0, -0.12, 0.73}, turn = {12, 0, 0}, round = 0.008, color = c.Iron },
		} } },
	},
}
