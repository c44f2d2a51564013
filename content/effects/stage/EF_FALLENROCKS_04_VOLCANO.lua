-- The glow around the shadow of a stone that is hot.
Object 'EF_FALLENROCKS_04_VOLCANO' {
	Animator { graph = 'Assets/animations/StoneShadow.lua' },
	Object 'Shade' {
		position = {0, 0.02, 0},
		MeshRenderer { mesh = Shapes { floats = true, Disc { radius = 0.8, sides = 20, color = '#FF7A30', glow = 1 } } },
	},
}
