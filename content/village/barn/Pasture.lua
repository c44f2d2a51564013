-- The pasture: where the animals stand when they have been let out, and the bell that calls them.
local land = Include 'village/Kit'
local s = Include 'models/parts/Simple'

-- The first to come out stand near the gate, where they are seen.
local function Area(name, z, rows)
	return Object(name) { position = land.On(87.5, z), s.Times(4 * rows, function(i)
		return Object 'Spot' { position = {((i - 1) % 4 - 1.5) * 2.8, 0, -((i - 1) // 4) * 3 - i % 2} }
	end) }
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
	},
	-- Animals aren't carried off the farm.
	Object 'FarmBoundary' {
		position = land.On(41, 0), layer = 'IgnoreRaycast',
		BoxCollider { trigger = true, center = {0, 1, 0}, size = {1, 2, 4} },
		EventController { events = { { event = 'ForceCarryOff', collider = '.' } } },
	},
}
