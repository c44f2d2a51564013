-- The snow that lies all winter: steps sound of it, but for those on paving, bridges and boards.
return Object 'Snow' {
	position = {0, 0.02, 0}, layer = 'SoundCollision', tag = 'Snow',
	Placement { id = 'LocalAreaWall_Winter' },
	MeshCollider { mesh = LandMesh { land = 'Assets/village/Land.lua', part = 'Floor' } },
}
