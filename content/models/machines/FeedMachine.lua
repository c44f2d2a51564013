-- The feed machine: a hopper of hay on a boiler with a dial and lamps, a flywheel, and three horns that shoot.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local fittings = Include 'models/barn/Fittings'
local screens = Include 'ui/machines/Parts'
local Steam = Include 'models/machines/Steam'
local Ways = Include 'land/Ways'

local function Drawn(shapes) return MeshRenderer { mesh = Shapes { floats = true, shapes } } end
local FRONT, LAMPS = 0.36, 11

local body = {
	s.Soft({1, 0.78, 0.72}, {0, 0, 0}, c.RoofRedDark, { topColor = c.RoofRed, round = 0.12, shine = 0.4 }),
	s.Soft({1.04, 0.06, 0.76}, {0, 0.72, 0}, c.Brass),
	s.Turned({{0.12, 0}, {0.33, 0.32}, {0.35, 0.36}, {0.3, 0.36}, {0.1, 0.06}, {0, 0.06}}, {0, 0.78, 0.04}, c.Iron,
		{ topColor = c.Steel, shine = 0.5, sides = 16 }),
	s.Post(0.05, 0.5, {0.4, 0.78, 0.22}, c.Iron),
	s.Post(0.075, 0.06, {0.4, 1.24, 0.22}, c.Brass),
	s.Plate(0.2, 0.03, {0, 0.47, FRONT}, c.Brass),
	s.Plate(0.17, 0.035, {0, 0.47, FRONT}, c.Paper),
	s.Times(5, function(i)
		local a = (i - 1) * math.pi / 4
		return s.Plate(0.016, 0.04, {math.cos(a) * 0.135, 0.47 + math.sin(a) * 0.135, FRONT}, i == 1 and c.Red or c.Ink)
	end),
	s.Soft({0.8, 0.11, 0.03}, {0, 0.12, FRONT}, '#45464C'),
}

-- Seen from the front, +x is to the left. The last lamp waits until the store is quite full.
local lamps = s.Times(LAMPS, function(i)
	return s.Ball(0.028, {(6 - i) * 0.068, 0.175, FRONT + 0.02}, i <= 2 and c.Red or i <= 5 and c.Yellow or c.LeafLight,
		{ material = 'Assets/materials/Gauge.lua', shine = (i - 0.05) / LAMPS })
end)

local nozzles = s.Times(3, function(i) return 'EffectPosition_ef_feed_03_0' .. i end)
local function Horn(i)
	return Object('Horn' .. i) {
		position = {(i - 2) * 0.34, 0.72, -0.3}, rotation = {-38, 0, (2 - i) * 16},
		Drawn(s.Turned({{0.05, 0}, {0.055, 0.34}, {0.13, 0.5}, {0.1, 0.5}, {0, 0.36}}, {0, 0, 0}, c.Brass, { shine = 0.7 })),
		Object(nozzles[i]) { position = {0, 0.5, 0} },
	}
end

local center, size = {0, 0.65, 0}, {1.1, 1.3, 0.8}
Object 'FeedMachine' {
	layer = 'StageObject',
	BoxCollider { center = center, size = size },
	NavMeshObstacle { form = 'Box', center = center, size = size },
	Ways.Use 'FeedingMachine',
	Animator { graph = 'Assets/animations/machines/FeedMachine.lua' },
	Steam({0.4, 1.48, 0.22}, '#FFFFFF'),
	FeedingAnimController { animator = '.', lamps = 'Lamps', needle = 'rotate_Needle', nozzles = nozzles },
	MeshRenderer {
		mesh = Shapes { s.Pair(function(side) return s.Soft({0.14, 0.18, 0.8}, {side * 0.36, 0, 0}, c.WoodDark) end) },
	},
	Object 'Boiler' {
		position = {0, 0.16, 0},
		Drawn(body),
		Object 'Filling' { position = {0, 0.86, 0.04}, Drawn(s.At({0, 0.24, 0}, 0, fittings.Hay(), 0.85)) },
		Object 'Lamps' { Drawn(lamps) },
		s.Times(3, Horn),
		Object 'rotate_Needle' {
			position = {0, 0.47, FRONT + 0.045},
			Drawn { s.Box({0.15, 0.022, 0.012}, {0.06, -0.011, 0}, c.Red), s.Ball(0.025, {0, 0, 0}, c.Ink) },
		},
		Object 'Wheel' {
			position = {-0.56, 0.4, 0},
			Drawn(Group {
				turn = {0, 0, 90},
				s.Turned({{0.24, -0.03}, {0.3, -0.03}, {0.3, 0.03}, {0.24, 0.03}, {0.24, -0.03}}, {0, 0, 0}, c.ClothYellow,
					{ sides = 16 }),
				s.Post(0.05, 0.12, {0, -0.07, 0}, c.Iron),
				s.Times(3, function(i) return s.At({0, -0.015, 0}, i * 60, s.Box({0.5, 0.03, 0.04}, {0, 0, 0}, c.ClothYellow)) end),
			}),
		},
	},
	screens.RoomBalloon(FeedingMachineBalloon, 'ui_common_icon_popup_animalfood_001_00', 1.65),
}
