-- The developers' test components at work: ./play --scene Assets/Scenes/samples/TesterSample.lua
-- The buttons switch the far grass and play motions, and the action button opens the kitchen's menu.
local c = Include 'style/Palette'
local tools = Include 'ui/debug/Tools'

Scene { sun = 'Sun' }
Object 'Sun' { rotation = {46, 28, 0}, Light { kind = 'Sun', color = '#FFEBC8', intensity = 1.2 } }
Object 'Air' { SceneAtmosphere { atmosphere = { fog = false } } }
Object 'Camera' { tag = 'MainCamera', position = {0, 2.2, -6}, rotation = {12, 0, 0}, Camera { fieldOfView = 32 } }
Object 'Land' {
	MeshRenderer {
		castsShadow = false,
		mesh = Shapes { Ground { size = {90, 90}, cell = 3, color = c.Grass, topColor = c.GrassLight } },
	},
}

local far = { tag = 'FarGrass' }
for i = -4, 4 do far[#far + 1] = Copy 'Assets/models/scenery/Lupins.lua' { position = {i * 1.3, 0, 5 + i % 2} } end
Object 'Far' (far)
tools.GrassDebug()
Object 'Meadow' { ActivaterTestGrass { meadow = 'Area_001' } }
Object 'Kitchen' { TestCooking {} }

local clips, buttons = { 'Wait', 'Walk', 'Run', 'Plain', 'Run_facial' }, {}
for i, clip in ipairs(clips) do
	buttons[i] = tools.SceneButton(clip, clip, 10, 20 + 55 * i, {'Viewer', 'Play', tostring(i - 1)})
end
Object 'Viewer' { MotionViewer { target = 'Figure', clips = clips, selected = 1, start = true },
	Copy 'Assets/models/people/Unq_02.prefab' 'Figure' { rotation = {0, 160, 0}, Rigidbody { kinematic = true },
		Animator { graph = 'Assets/animations/samples/Viewer.lua' } },
	Object 'Motions' { tools.Screen(0), buttons } }
