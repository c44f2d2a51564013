-- What stays while the player goes from place to place: the sky, the camera and the player. The land comes to it in parts.
Scene { sun = 'Sun Directional Light' }

Copy 'Assets/Prefab/Environment/Sky.lua' {}
Object 'Camera' {
	tag = 'MainCamera', position = {40, 10, 10}, rotation = {40, 180, 0},
	Camera { bloom = { enabled = true, threshold = 0.93, intensity = 0.3 } },
	LOD_Control { fadeTime = 0.4 },
}
Object 'PlayerSceneEntity' {
	PlayerSceneEntity { playerPos = 'PlayerPos' },
	InteractiveObject {},
	Object 'PlayerPos' { position = {40, 2, 0} },
}
