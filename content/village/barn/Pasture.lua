-- The pasture: where the animals stand when they have been let out, and the bell that calls them.
local c = Include 'style/Palette'
local land = Include 'village/Kit'
local s = Include 'models/parts/Simple'

-- The first to come out stand near the gate, where they are seen.
local function Area(name, z, rows)
	return Object(name) { position = land.On(87.5, z), s.Times(4 * rows, function(i)
		return Object 'Spot' { position = {((i - 1) % 4 - 1.5) * 2.8, 0, -((i - 1) // 4) * 3 - i % 2} }
	end) }
end

-- The bell below its beam. Its axis stands upright, so that `bell2` turns to whoever rings it, and there it swings.
local function Bell(position)
	return Object 'Axis' { position = position, rotation = {0, 0, 90}, Object 'bell2' { Object 'Hung' {
		rotation = {0, 0, -90}, SimpleAnimation {}, Animator { graph = 'Assets/animations/Bell.lua' },
		Object 'Bell' { MeshRenderer { mesh = Shapes {
			outdoors = true,
			s.Turned({{0, 0.02}, {0.18, 0}, {0.12, 0.08}, {0.09, 0.24}, {0, 0.3}}, {0, -0.3, 0}, c.Brass, { shine = 0.8 }),
			Group { at = {0, -0.28, 0}, sway = 0.25, s.Rod({{0, 0, 0}, {0.01, -0.57, 0.02}}, 0.012, c.Sand) },
		} } },
	} } }
end

return {
	Object 'Grazing' {
		GrazingController {
			exitPos = 'BackOnTheFarm', farmAreaExit = 'FarmAreaExit',
			areas = { { center = 'Near', num = 8 }, { center = 'Far', num = 16 } },
		},
		Area('Near', -9, 2),
		Area('Far', -15, 4),
		Object 'BackOnTheFarm' { position = land.On(45, 0) },
	},
	Object 'GrazingBell' {
		position = land.On(78.7, -3), layer = 'StageObject',
		BoxCollider { trigger = true, center = {0, 1, 0}, size = {1, 2, 0.7} },
		AnimalBell { cursorPos = '.' },
		EventController { events = { { event = 'Grazing', distance = 1.5 } } },
		Bell {0.22, 1.7, 0},
	},
	-- Animals aren't carried off the farm.
	Object 'FarmBoundary' {
		position = land.On(41, 0), layer = 'IgnoreRaycast',
		BoxCollider { trigger = true, center = {0, 1, 0}, size = {1, 2, 4} },
		EventController { events = { { event = 'ForceCarryOff', collider = '.' } } },
	},
}
