-- A stone from the mine's ceiling. It hits whoever stands on its cell.
Object 'EF_FALLENROCKS_01' {
	Animator { graph = 'Assets/animations/FallingStone.lua' },
	FallStoneBehaviour { collider = '.' },
	BoxCollider { trigger = true, center = {0, 1, 0}, size = {1.4, 2, 1.4} },
	Object 'Rock' {
		position = {0, 0.3, 0},
		MeshRenderer {
			mesh = Shapes {
				floats = true,
				Sphere {
					size = {0.9, 0.7, 0.8}, detail = 3, stray = 0.12, strayScale = 0.4, color = '#77757A',
					topColor = '#C8C4BE',
				},
			},
		},
	},
}
