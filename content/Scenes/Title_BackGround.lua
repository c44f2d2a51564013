-- The village behind the title, without its people. The table TitleBgCamEnvSettings says from where and at what
-- hour it is seen; the camera starts as in its first view.
Scene { sun = 'Sun Directional Light' }
Copy 'Assets/Prefab/Environment/Sky.lua' { with = { isTitle = true, hour = 9 } }
Object 'Camera' { tag = 'MainCamera', position = {-40, 11, 22}, rotation = {16, 188, 0},
	Camera { fieldOfView = 33, feedsScreen = true, far = 300, bloom = { enabled = true, threshold = 0.93, intensity = 0.22 },
		depthOfField = { enabled = true, focusDistance = 30, focalLength = 46, aperture = 4 } },
	LOD_Control { fadeTime = 0.4 } }

-- The player's house and barn, as far as the latest save has them.
local buildings = {}
for i, row in ipairs {
	'HouseLevel_1', 'HouseLevel_2', 'HouseLevel_3',
	'AnimalHouseLevel_0', 'AnimalHouseLevel_1', 'AnimalHouseLevel_2', 'AnimalHouseLevel_3',
} do buildings[i] = Object(row) { Placement { id = 'Title_' .. row, instantiate = true } } end

Object 'Background' {
	TitleBGController { camera = 'Camera' },
	Copy 'Assets/village/Scenery.lua',
	buildings,
}
