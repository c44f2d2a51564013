-- The village behind the title, without its people. The table TitleBgCamEnvSettings says from where and at what
-- hour it is seen; the camera starts as in its first view.
local land = Include 'village/Kit'
local v = Include 'tables/shared/Village'

Scene { sun = 'Sun Directional Light' }
Copy 'Assets/Prefab/Environment/Sky.lua' { with = { isTitle = true, hour = 9 } }
Object 'Camera' { tag = 'MainCamera', position = {-40, 11, 22}, rotation = {16, 188, 0},
	Camera { fieldOfView = 33, feedsScreen = true, far = 300, bloom = { enabled = true, threshold = 0.93, intensity = 0.22 },
		depthOfField = { enabled = true, focusDistance = 30, focalLength = 46, aperture = 4 } } }

local function Building(name, plan)
	return Copy('Assets/Prefab/3D/Stage/Area_all/Event/' .. name .. '.prefab') { position = land.On(table.unpack(plan.door)) }
end
Object 'Background' {
	TitleBGController { camera = 'Camera' },
	Copy 'Assets/village/Scenery.lua',
	Building('MyHouse_Lv1', v.House),
	Building('MyBarn_Lv0', v.Barn),
}
