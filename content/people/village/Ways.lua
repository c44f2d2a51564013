-- The roads as people walk them. Roads meet where they share a point.
local ROADS = {
	{
		{54, 0}, {42, 0}, {30, 2}, {18, 0}, {6, 0}, {4, -0.2}, {-8, -1},
		{-20, 1}, {-31, -2}, {-44, -2}, {-57, -2}, {-61, -1.4}, {-70, 0},
	}, -- High Street
	{ {-8, -1}, {-7, -24}, {-8, -32}, {-5, -48}, {-6, -52} },        -- Hill Road
	{ {-6, -52}, {-50, -52}, {-60, -52} }, { {-50, -52}, {-50, -60} }, -- Top Lane, and the way to the mine
	{ {-7, -24}, {-61, -24}, {-74, -24} }, { {-61, -24}, {-61, -1.4} }, -- Furlong Lane
	{ {4, -0.2}, {5, 21}, {-44, 21}, {-64, 21} },                    -- Low Lane
	{ {-44, -2}, {-44, 21}, {-48, 36}, {-50, 46}, {-50, 60} },       -- Harbour Way and the jetty
	{ {6, 46}, {-50, 46}, {-80, 46} },                               -- Boardwalk
	{ {30, 2}, {32, 16}, {26, 32} },                                 -- Green Walk
}
local KEEP_RIGHT = 0.4 -- metres beside the middle of the road, so that two who meet pass each other

local ways = {}
local corners, stretches = {}, {}

local function Distance(a, b) return math.sqrt((a[1] - b[1]) ^ 2 + (a[2] - b[2]) ^ 2) end

local function Corner(point)
	local name = point[1] .. ' ' .. point[2]
	corners[name] = corners[name] or { point[1], point[2], next = {} }
	return corners[name]
end

for _, road in ipairs(ROADS) do
	for i = 2, #road do
		local from, to = Corner(road[i - 1]), Corner(road[i])
		table.insert(stretches, { from, to })
		table.insert(from.next, to)
		table.insert(to.next, from)
	end
end

-- The nearest point of any road, with the stretch that it lies on.
local function Join(point)
	local nearest
	for _, stretch in ipairs(stretches) do
		local a, b = stretch[1], stretch[2]
		local dx, dz = b[1] - a[1], b[2] - a[2]
		local along = math.max(0, math.min(1, ((point[1] - a[1]) * dx + (point[2] - a[2]) * dz) / (dx * dx + dz * dz)))
		local on = { a[1] + along * dx, a[2] + along * dz, next = stretch }
		if not nearest or Distance(point, on) < Distance(point, nearest) then nearest = on end
	end
	return nearest
end

local function Shortest(from, to)
	if from.next == to.next then return { from, to } end
	local best, before, open = { [from] = 0 }, {}, { from }
	local function Reach(corner, by)
		local length = best[by] + Distance(by, corner)
		if length >= (best[corner] or math.huge) then return end
		best[corner], before[corner] = length, by
		if corner ~= to then table.insert(open, corner) end
	end
	for _, corner in ipairs(open) do
		for _, neighbour in ipairs(corner.next) do Reach(neighbour, corner) end
		if corner == to.next[1] or corner == to.next[2] then Reach(to, corner) end
	end
	local way = { to }
	while before[way[1]] do table.insert(way, 1, before[way[1]]) end
	return way
end

local function RightOf(from, to)
	local length = Distance(from, to)
	return (to[2] - from[2]) / length, (from[1] - to[1]) / length
end

-- The points from one place to another, and the metres between them.
function ways.Between(from, to)
	local middle = Shortest(Join(from.via or from), Join(to.via or to))
	if from.via then table.insert(middle, 1, from.via) end
	if to.via then table.insert(middle, to.via) end

	local line = { from }
	for _, point in ipairs(middle) do
		if Distance(point, line[#line]) > 0.9 and Distance(point, to) > 0.9 then table.insert(line, point) end
	end
	table.insert(line, to)

	local points, length = { from }, 0
	for i = 2, #line do
		points[i] = line[i]
		if i < #line then
			local inX, inZ = RightOf(line[i - 1], line[i])
			local outX, outZ = RightOf(line[i], line[i + 1])
			local share = KEEP_RIGHT / math.max(1 + inX * outX + inZ * outZ, 1)
			points[i] = { line[i][1] + (inX + outX) * share, line[i][2] + (inZ + outZ) * share }
		end
		length = length + Distance(points[i - 1], points[i])
	end
	return points, length
end

return ways
