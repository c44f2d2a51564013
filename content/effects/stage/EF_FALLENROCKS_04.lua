-- Where a stone is about to land: its shadow, and grit that trickles ahead of it.
local c = Include 'style/Palette'
local look = Include 'effects/Looks'
Object 'EF_FALLENROCKS_04' {
	Animator { graph = 'Assets/animations/StoneShadow.lua' },
	Object 'Shade' {
		position = {0, 0.03, 0},
		MeshRenderer { mesh = Shapes { floats = true, Disc { radius = 0.7, sides = 20, color = '#1C161C' } } },
	},
	Object 'Grit' {
		position = {0, 3.5, 0},
		look.Crumbs { color = c.Stone, endColor = c.StoneDark, speed = {0, 0.2}, life = {0.7, 0.9}, radius = 0.4 },
	},
}
