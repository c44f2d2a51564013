-- How the world is meant to look, and how few lines that takes. It needs none of the game's managers.
local c = Include 'style/Palette'
local b = Include 'models/buildings/Kit'
local Plants = Include 'models/scenery/Plants'
local land = (Include 'land/Kit')('Assets/land/Sample.lua')

Scene { sun = 'Sun' }
Object 'Sun' { rotation = {44, 142, 0}, Light { kind = 'Sun', color = '#FFEBC8', intensity = 1.2 } }
Object 'Air' { SceneAtmosphere { atmosphere = { fogColor = '#CFE6EC', fogDensity = 0.002 } } }
Object 'Camera' { tag = 'MainCamera', position = {0.5, 8.4, 19.5}, rotation = {20, 180, 0},
	Camera { fieldOfView = 33, bloom = { enabled = true, threshold = 0.93, intensity = 0.22 },
		depthOfField = { enabled = true, focusDistance = 22, focalLength = 46, aperture = 4 } } }

Object 'Meadow' {
	land.Ground(),
	Object 'Cottage' {
		position = land.On(5, -3),
		b.Smoke {1.4, 4.8, -2},
		MeshRenderer {
			mesh = Shapes {
				outdoors = true,
				b.Walls { width = 5, depth = 4, height = 2.4, color = c.Plaster, face = 'timber' },
				b.Roof { width = 5, depth = 4, y = 2.4, rise = 1.8, color = c.RoofRed },
				b.Chimney({1.4, 3.4, -2}, 1.2),
				b.Doorframe(),
				Group { at = {0, 0, 0.18}, b.Leaf(c.Door) },
				b.Window { at = {1.6, 1.4}, flowers = 'petal' },
				b.Ivy(-1.8, 2.2, 1),
			},
		},
	},
	land.Put('Cherry', -4, -4),
	land.Put('Oak', 10, -6),
	land.Put('Signpost', 2, 3),
	land.Put('Bench', -3, 1),
	land.Line('Fence', {{4, 3}, {10, 3}}),
	land.Scatter({'Pine', 'Oak_2'}, { box = {-30, -34, 30, -15}, where = 'Wild', count = 40, spacing = 3, sizes = {1, 1.5} }),
	land.Strew('Flowers', Plants.Flowers(1), { { box = {-14, -12, 14, 10}, count = 300, drift = 2.5 } }),
	land.Strew('Reeds', Plants.Reeds(1), { { box = {-16, -14, 0, 10}, count = 40, where = 'Bank', margin = 0.05 } }),
}
