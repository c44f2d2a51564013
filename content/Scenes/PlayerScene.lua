-- Where the player walks about: light, air and a camera. The land comes to it in parts.
Scene { sun = 'Sun' }
Object 'Sun' { rotation = {44, 38, 0}, Light { kind = 'Sun', color = '#FFEBC8', intensity = 1.2 } }
Object 'Air' { SceneAtmosphere { atmosphere = { fogColor = '#CFE6EC', fogDensity = 0.003 } } }
Object 'Camera' { tag = 'MainCamera', position = {0, 9, -18}, rotation = {18, 0, 0},
	Camera { fieldOfView = 35, bloom = { enabled = true, threshold = 0.93, intensity = 0.2 } } }
