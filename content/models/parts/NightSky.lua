-- The piece of sky that the story is about: thick with stars, but for the shape of a ladle. It is a flat picture, to be
-- looked at along its +z from some 20 m.
local WIDTH, HEIGHT = 30, 16

-- The seven that are missing, from the tip of the handle to the lip of the bowl, as seen from the gate.
local ladle = { {-6.4, 3.4}, {-4, 3.9}, {-1.8, 3.1}, {0.6, 2.2}, {1.3, -0.5}, {4.9, -0.6}, {5.7, 2.4} }

local function DistanceToStroke(x, y, from, to)
	local dx, dy = to[1] - from[1], to[2] - from[2]
	local share = math.max(0, math.min(1, ((x - from[1]) * dx + (y - from[2]) * dy) / (dx * dx + dy * dy)))
	return math.sqrt((from[1] + dx * share - x) ^ 2 + (from[2] + dy * share - y) ^ 2)
end

local function DistanceToGap(x, y)
	local isInTheBowl = x > 1.2 and x < 5 and y > -0.5 and y < 2.2
	local least = isInTheBowl and 0 or DistanceToStroke(x, y, ladle[4], ladle[7])
	for i = 2, #ladle do least = math.min(least, DistanceToStroke(x, y, ladle[i - 1], ladle[i])) end
	return least
end

-- They crowd round the gap, which gives it an edge.
local function Stars()
	local seed = 7
	local function Chance()
		seed = seed * 16807 % 2147483647
		return seed / 2147483647
	end

	local stars = { floats = true }
	for _ = 1, 7000 do
		local x, y, luck, size = (Chance() - 0.5) * WIDTH, (Chance() - 0.5) * HEIGHT, Chance(), 0.05 + Chance() ^ 4 * 0.11
		local distance = DistanceToGap(x, y)
		if distance > 0.6 and luck < 0.09 + 1.1 * math.exp(-(distance - 0.6) * 1.3) then
			table.insert(stars, Box {
				size = {size, size, 0.01}, at = {x, y, 0}, turn = {0, 0, 45},
				color = luck < 0.05 and '#FFE08A' or '#F4F2FF', glow = 1,
			})
		end
	end
	return stars
end

local sky, CROOKED = {}, 7

function sky.WithAGap() return MeshRenderer { castsShadow = false, mesh = Shapes(Stars()) } end

local points = {}
for i = 1, 10 do
	local radius = i % 2 == 0 and 0.52 or 0.23
	points[i] = {-radius * math.sin(i * math.pi / 5), radius * math.cos(i * math.pi / 5)}
end

-- One of the seven, back in its place. The last has slipped, and hangs by one point from its nail.
function sky.Star(number, isActive)
	local slipped = number == CROOKED
	return Object('Star' .. number) {
		active = isActive, position = {ladle[number][1], ladle[number][2], 0},
		MeshRenderer {
			castsShadow = false,
			mesh = Shapes {
				floats = true,
				Group {
					color = '#FFE49A', glow = 1,
					Extrude {
						points = points, depth = 0.02, round = 0, at = slipped and {-0.2, -0.95, 0} or nil,
						turn = {0, 0, slipped and -20 or 0},
					},
					slipped and Tube { points = {{0, 0.2, 0}, {-0.02, -0.48, 0}}, radius = 0.035, sides = 4 } or {},
				},
			},
		},
	}
end

function sky.Seven(areActive)
	local seven = {}
	for number = 1, #ladle do seven[number] = sky.Star(number, areActive) end
	return seven
end

function sky.Whole() return { sky.WithAGap(), sky.Seven(true) } end

return sky
