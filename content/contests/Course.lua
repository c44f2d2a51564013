-- The scene of one race course: its land, rails and gates, and the marks that the race needs.
local key, level = ...
local courses, c, s, Street =
	Include 'contests/Courses', Include 'style/Palette', Include 'models/parts/Simple', Include 'models/scenery/Street'
local course, LENGTH, LEVEL = courses[tonumber(level)], courses.LENGTH, courses.LEVEL
local land = (Include 'land/Kit')('Assets/contests/' .. course.land .. '.lua')

local RAIL, NOSE = 4.8, 1.3 -- from the middle of the track, and from a horse's middle to its nose

local function Mark(name, x, z) return Object(name) { position = {x, LEVEL, z}, rotation = {0, 90, 0} } end

-- Two poles with pennants, and a line across the track: chequered at the goal.
local function Gate(x, isGoal)
	local squares = {}
	for i = 0, 15 do
		for row = 0, isGoal and 1 or 0 do
			table.insert(squares, s.Box({0.5, 0.03, 0.52}, {row * 0.5, 0.02, (i - 7.5) * 0.52},
				isGoal and (i + row) % 2 == 0 and c.Ink or c.White))
		end
	end
	return Object 'Gate' {
		position = {x, LEVEL, 0},
		MeshRenderer { mesh = Shapes {
			outdoors = true, squares,
			s.Pair(function(side)
				return { s.Post(0.08, 4.2, {0, 0, side * RAIL}, c.White), s.Ball(0.15, {0, 4.3, side * RAIL}, c.Gold) }
			end),
			s.At({0, 0, 0}, 90, Street.Pennants({-RAIL, 4.1, 0}, {RAIL, 4.1, 0})),
		} },
	}
end

local function Trackside()
	local things = {
		land.Line('Rails', {{-10, RAIL}, {LENGTH + 26, RAIL}}),
		land.Line('Rails', {{-10, -RAIL}, {LENGTH + 26, -RAIL}}),
		land.Scatter(course.small, {
			box = {-10, 6.5, LENGTH + 26, 11},
			count = 36, spacing = 3, seed = 2, where = not course.trees and 'Sand' or nil,
		}),
	}
	for x = 4, LENGTH + 4, 20 do table.insert(things, land.Put('Bunting', x, RAIL + 0.7)) end
	if course.trees then
		table.insert(things, land.Scatter(course.trees,
			{ box = {-12, 11, LENGTH + 30, 23}, count = 90, spacing = 3, sizes = {0.9, 1.4} }))
	end
	return things
end

local lanes, rivals = { Mark('PlayerStart', 0, courses.LANES[1]) }, {}
for slot, seconds in ipairs(course.times) do
	table.insert(lanes, Mark('Lane' .. slot, 0, courses.LANES[slot + 1]))
	rivals[slot] = { start = 'Lane' .. slot, aimGoalTime = seconds, variance = 0.02 }
end

Object(key) {
	PartMapRoot { partMap = key },
	Include('village/Tunes').Seasonal('', 0, {-20, LENGTH + 30}, {-20, 20}),
	land.Ground(), Object 'Trackside' (Trackside()), Gate(NOSE), Gate(LENGTH + NOSE, true),
	Object 'Course' {
		RidingTournamentInfo { goal = 'Goal', playerStart = 'PlayerStart', camera = 'CameraPoint', rivals = rivals },
		lanes,
		Mark('Goal', LENGTH, 0),
		Object 'CameraPoint' { position = {-3.5, LEVEL + 6.6, -17}, rotation = {17, 16, 0} },
	},
}
