-- The fertiliser machine: a barrel that is turned over and over, a tub in which a hammer stamps, and a sack that fills.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local screens = Include 'ui/machines/Parts'
local Steam = Include 'models/machines/Steam'
local Ways = Include 'land/Ways'

local function Drawn(shapes) return MeshRenderer { mesh = Shapes { floats = true, shapes } } end

local stand = {
	s.Soft({1, 0.08, 0.9}, {0, 0, 0}, c.WoodDark, { topColor = c.Wood }),
	s.Pair(function(side)
		return s.Cut({{-0.2, 0}, {0.2, 0}, {0.06, 0.82}, {-0.06, 0.82}}, 0.06, {side * 0.42, 0.08, -0.16}, c.Wood,
			{ turn = {0, 90, 0}, topColor = c.WoodLight })
	end),
	s.Rod({{0.46, 0.8, -0.16}, {0.52, 0.9, -0.16}, {0.52, 1.25, -0.16}}, 0.04, c.Brass),
	s.Post(0.065, 0.05, {0.52, 1.23, -0.16}, c.Iron),
	s.Turned({{0, 0}, {0.14, 0}, {0.19, 0.24}, {0.15, 0.24}, {0.13, 0.18}, {0, 0.18}}, {0.24, 0.08, 0.25}, c.StoneDark,
		{ topColor = c.Stone }),
	s.Post(0.14, 0.02, {0.24, 0.26, 0.25}, c.SoilDark),
}

local barrel = Group {
	turn = {0, 0, 90},
	s.Turned({{0, -0.36}, {0.23, -0.36}, {0.3, -0.14}, {0.3, 0.14}, {0.23, 0.36}, {0, 0.36}}, {0, 0, 0}, c.Door,
		{ sides = 10 }),
	s.Pair(function(side) return s.Post(0.295, 0.04, {0, side * 0.22 - 0.02, 0}, c.Brass, { sides = 10 }) end),
	s.Post(0.03, 1, {0, -0.5, 0}, c.Iron),
	s.Soft({0.2, 0.24, 0.05}, {0, -0.12, 0.285}, c.ClothCream),
	s.Ball(0.03, {0, 0, 0.32}, c.Red),
	s.Rod({{0, 0.5, 0}, {0.18, 0.5, 0}, {0.18, 0.6, 0}}, 0.022, c.Red),
}

local sack = {
	s.Ball({0.36, 0.4, 0.32}, {0, 0.18, 0}, c.WoodLight, { topColor = c.Sand }),
	s.Turned({{0.07, 0}, {0.13, 0.09}, {0, 0.07}}, {0, 0.35, 0}, c.Sand),
	s.Post(0.08, 0.03, {0, 0.35, 0}, c.LeafDark),
	s.Plate(0.06, 0.02, {0, 0.18, 0.15}, c.Leaf),
}

local center, size = {0, 0.6, 0}, {1, 1.2, 0.9}
Object 'FertilizerMachine' {
	layer = 'StageObject',
	BoxCollider { center = center, size = size },
	NavMeshObstacle { form = 'Box', center = center, size = size },
	Ways.Use 'FertilizerMachine',
	Animator { graph = 'Assets/animations/machines/FertilizerMachine.lua' },
	FertilizerAnimController { animator = '.' },
	Steam({0.52, 1.3, -0.16}, '#E9F0D2'),
	MeshRenderer { mesh = Shapes { stand } },
	Object 'Barrel' { position = {0, 0.8, -0.16}, Drawn(barrel) },
	Object 'Sack' { position = {-0.22, 0.08, 0.26}, Drawn(sack) },
	Object 'Mount' {
		position = {0.24, 0.26, 0.25},
		Object 'Hammer' {
			position = {-0.04, 0, 0}, rotation = {0, 0, -32},
			Animator { graph = 'Assets/animations/machines/Hammer.lua' },
			CraftHammerController { animator = '.' },
			Object 'Pestle' {
				Drawn {
					s.Post(0.07, 0.14, {0, 0, 0}, c.Iron),
					s.Post(0.022, 0.3, {0, 0.14, 0}, c.WoodLight),
					s.Ball(0.04, {0, 0.45, 0}, c.Red),
				},
			},
		},
	},
	screens.RoomBalloon(CraftBalloon, 'Sack', 1.35),
}
