-- What stays while the player goes from place to place: the player, and the sky. The land comes to it in parts.
Scene { sun = 'Sun Directional Light' }

Copy 'Assets/Prefab/Environment/Sky.lua' {}
Object 'Player' {
	PlayerSceneEntity { playerPos = 'PlayerPos' },
	InteractiveObject {},
	Object 'PlayerPos' { position = {40, 2, 0} },
}
