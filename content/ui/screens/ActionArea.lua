-- Marks a tile that the player can reach, or has chosen for work. It is part of the world, so that whoever stands there
-- hides it.
Object 'ActionArea' {
	Object 'Frame' {
		position = {0, 0.06, 0},
		MeshRenderer {
			castsShadow = false,
			mesh = Shapes { floats = true, Disc { radius = 0.7071, sides = 24, material = 'Assets/materials/TileFrame.lua' } },
		},
	},
}
