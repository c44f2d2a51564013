-- The pen drawing of the map. It listens to the districts as they place their scenery, so whatever stands in the
-- village stands on the map. What comes and goes with the game is drawn apart, in ui/map/Pieces.lua.
local c = Include 'style/Palette'
local v = Include 'tables/shared/Village'
local land, places = Include 'village/Kit', Include 'village/farm/Places'
local pen, sheet = Include 'village/map/Pen', Include 'village/map/Sheet'
local Shape, Stroke, Blot, Oval = pen.Shape, pen.Stroke, pen.Blot, pen.Oval

local flat, standing = {}, {}
local function Stand(x, z, drawing, scale)
	standing[#standing + 1] = { z = z, order = #standing, svg = pen.Moved(-x, z, scale or 1, drawing) }
end
local function Nth(list, seed) return list[math.floor(seed) % #list + 1] end

local greens = { '#8DB863', '#7FAF62', '#9CC068' }
local things = {
	Oak = function(seed) return pen.Tree(Nth(greens, seed), seed) end,
	Birch = function(seed) return pen.Tree('#C2D678', seed) end,
	Cherry = function(seed) return pen.Tree('#F6C3CB', seed) end,
	Willow = function(seed) return pen.Tree('#A5C88E', seed) end,
	Pine = function(seed) return pen.Pine(Nth({ '#5F9370', '#6CA077' }, seed)) end,
	Bush = function(seed) return pen.Bush('#86B366', seed) end,
	Roses = function(seed) return pen.Bush('#86B366', seed, c.Pink) end,
	Bramble = function(seed) return pen.Bush('#7C9A62', seed, '#7A5578') end,
	Planter = function(seed) return pen.Bush('#9CC068', seed, c.Yellow) end,
	Boulder = pen.Rock, Cairn = pen.Rock, Sundial = pen.Rock,
	Rick = pen.Rick, LampPost = pen.Lamp, Bench = pen.Bench, Arch = pen.Arch,
	Crag = function(seed) return pen.Moved(0, 0.8, 1, pen.Crag(seed)) end, Lilies = pen.Lilies,
	Boat = function(seed) return pen.Boat(Nth({ c.RoofBlue, c.Red, c.Amber }, seed)) end,
	Hut = function(seed) return pen.Hut(Nth({ c.Red, c.Blue, c.Amber, c.Door }, seed)) end,
	Stall = function() return pen.Stall(c.Red) end,
	HonestyStall = function() return pen.Stall(c.Leafy) end,
	Shelter = function() return pen.Stall(c.Blue) end,
	Wagon = function() return pen.House(4, 3, { roof = '#7D6398', wall = '#C3A9D8' }) end,
	Mine = pen.Mine, PitWheel = pen.Wheel, HotSpring = pen.Steam,
}
local houses = {
	VillageHall = { roof = '#94809F', wall = c.PlasterRose, tower = true },
	NewspaperShop = { roof = '#7A9A7A' },
	SouvenirShop = { roof = '#72B3A9' },
	FishermanRoom = { roof = '#6F9DB1' },
	Restaurant = { roof = '#DA7C5D', wall = c.PlasterWarm },
	GeneralShop = { roof = '#6F9DB1', wall = '#F6D9CB', gabled = true },
	CraftShop = { roof = '#C08F5E' },
	AnimalShop = { roof = '#8FB35C', wall = c.WoodLight },
	AnimalHut = { roof = '#A3917C', wall = '#9DB98A' },
	FarmerRoom = { roof = '#E6C273', gabled = true },
	MineManagerRoom = { roof = '#7B8696', wall = '#CFC7B8' },
}

local function Thing(name, x, z, scale)
	local Draw = things[name:match '(%a+)[_%d]*%.lua$' or name:match '^%a+']
	if Draw then Stand(x, z, Draw(math.abs(x * 7.3 + z * 3.1)), type(scale) == 'number' and scale or 1) end
	return {}
end

local function Band(points, color, width)
	local path = {}
	for i, point in ipairs(points) do path[i] = ('%s%.2f %.2f'):format(i == 1 and 'M' or 'L', -point[1], point[2]) end
	flat[#flat + 1] = Stroke(table.concat(path), pen.INK, width + 0.2, 0.85) .. Stroke(table.concat(path), color, width)
end

local function Along(points, apart, Act)
	for i = 2, #points do
		local from, dx, dz = points[i - 1], points[i][1] - points[i - 1][1], points[i][2] - points[i - 1][2]
		local count = math.max(1, math.sqrt(dx * dx + dz * dz) // apart)
		for step = 0.5, count do Act(from[1] + dx * step / count, from[2] + dz * step / count) end
	end
end

local function Fence(color)
	return function(points)
		local turned = {}
		for i, point in ipairs(points) do turned[i] = { -point[1], point[2] } end
		flat[#flat + 1] = pen.Fence(turned, color)
	end
end

local lines = {
	Fence = Fence(c.WoodLight), Rails = Fence(c.White), Pickets = Fence(c.White), Screen = Fence(c.Wheat),
	Wall = function(points) Band(points, c.StoneWarm, 0.55) end,
	BrickWall = function(points) Band(points, '#D58C6C', 0.55) end,
	Hedge = function(points) Along(points, 1.1, function(x, z) Stand(x, z + 0.4, pen.Bush('#7FAF62', z), 0.85) end) end,
	Row = function(points)
		Along(points, 0.9, function(x, z) flat[#flat + 1] = Blot(Oval(-x, z, 0.3), Nth(greens, z * 3)) end)
	end,
	Boardwalk = function(points)
		Band(points, '#E2BE8A', 1.6)
		local across = points[1][2] == points[2][2] and 'M%.2f %.2fm0-.8v1.6' or 'M%.2f %.2fm-.8 0h1.6'
		Along(points, 0.7, function(x, z) flat[#flat + 1] = Stroke(across:format(-x, z), pen.INK, 0.06, 0.4) end)
	end,
}

-- One in so many of what is strewn is drawn.
local function Dot(color) return function(x, y) return Blot(Oval(x, y, 0.17), color, 0.9) end end
local function Tuft(color)
	return function(x, y)
		return Stroke(('M%.2f %.2fl-.25-.45m.5.45v-.65m.25.65l.25-.45'):format(x, y), color, 0.08, 0.7)
	end
end
local strewn = {
	Daisies = { 4, Dot(c.White) },
	Campions = { 4, Dot(c.Pink) },
	Buttercups = { 5, Dot(c.Gold) },
	Clover = { 7, Tuft '#6E9450' },
	Reeds = { 4, Tuft '#4F7F45' },
	Marram = { 8, Tuft '#9AA562' },
}

function land.Put(name, x, z, _, scale) return Thing(name, x, z, scale) end
function land.Built(name, position) return Thing(name, position[1], position[3]) end
function land.House(key)
	Stand(v[key].door[1], v[key].door[2], pen.House(v[key].size[1], v[key].size[2], houses[key]))
	return {}
end
function land.Line(name, points)
	local Draw = lines[name:match '^%a+']
	if Draw and points ~= places.pasture then Draw(points) end -- the pasture's fence is a piece of its own
	return {}
end
function land.Strew(name, _, wishes)
	for _, wish in ipairs(strewn[name] and wishes or {}) do
		local every, Draw = table.unpack(strewn[name])
		for i, place in ipairs(Scatter('Assets/village/Land.lua', wish)) do
			if i % every == 0 then table.insert(flat, 1, Draw(-place[1], place[3])) end
		end
	end
	return {}
end
function Copy(model)
	return function(body) return Thing(model, body.position[1], body.position[3]) end
end

for _, district in ipairs {
	'Farm', 'Meadows', 'Market', 'Furlongs', 'LowLane', 'Strand', 'Tops', 'Inkwell', 'Wilds',
} do
	Include('village/districts/' .. district)
end

-- The player's own
local fruits = {
	['Area_002_Tree_Group_03'] = c.Red, ['Area_002_Tree_Group_04'] = c.Pink,
	['Area_002_Tree_Group_05'] = c.Orange, ['Area_002_Tree_Group_06'] = c.Yellow,
}
for _, group in ipairs(places.trees) do
	for i, place in ipairs(group) do
		Stand(place[1], place[2], group.key:match '^Area_003' and things.Pine(i)
			or pen.Tree(Nth(greens, i), place[1], fruits[group.key]), 0.9)
	end
end
for _, group in ipairs(places.rocks) do
	for _, place in ipairs(group.comesAndGoes and {} or group) do Stand(place[1], place[2], pen.Rock(), 0.8) end
end
Stand(places.well[1], places.well[2], pen.Well())
for _, field in ipairs(Include 'tables/shared/Fields') do
	if field.flag == 0 then flat[#flat + 1] = pen.Moved(-field.x, field.z, 1, pen.Field(9.6, 7.6)) end
	for i = 0, field.flag == 0 and -1 or 11 do
		Stand(field.x + (i % 4 - 1.5) * 2.1 + math.sin(i * 7) * 0.4,
			field.z + (i // 4 - 1) * 2.1 + 0.5 + math.cos(i * 5) * 0.3, things.Bramble(i + field.x))
	end
end

-- What a mapmaker adds: waves, a sail, a whale, the compass and a scroll for the title.
for i = 1, 70 do
	local x, y = (i * 61.8) % 200 - 104, 57.5 + (i * 7.31) % 15
	if math.abs(x - 50) > 6 then
		flat[#flat + 1] = Stroke(('M%.2f %.2fq.7.7 1.4 0q.7.7 1.4 0'):format(x, y), c.White, 0.16, 0.75)
	end
end
Stand(-8, 63,
	Shape('M0-.8V-5.4Q2.6-3.4 2.4-1.2H0zM-.4-1.2V-4.6Q-1.2-2.6-2.2-1.2z', c.White) .. pen.Boat(c.RoofRed), 1.15)
Stand(30, 63,
	Shape('M-3.4 0Q-3.2-2.8-.4-2.6Q1.6-2.4 2.4-.9Q3.1-1 3.2-1.9L2.6-2.7L3.5-2.4L4.4-2.8L3.9-1.7Q3.8-.4 3 0z', '#6F86A8')
	.. Blot(Oval(-2, -1.1, 0.16), pen.INK)
	.. Stroke('M-1.4-2.9q0-1.2-.9-1.3M-1.3-2.9q0-1.2.9-1.3M-4.2.1q.7.6 1.4 0t1.4 0t1.4 0t1.4 0t1.4 0t1.4 0', c.White, 0.2))

local function Compass()
	local parts = { Shape(Oval(0, 0, 5.4), '#FBF3DE', 0.16), Shape(Oval(0, 0, 4.7), 'none', 0.07) }
	for _, point in ipairs { 1, 3, 5, 7, 2, 4, 6, 0 } do
		local length = point % 2 == 0 and 7.2 or 4.4
		parts[#parts + 1] = ('<g transform="rotate(%d)">%s%s</g>'):format(point * 45,
			Shape(('M0 0L-1.1-1.1L0 %gz'):format(-length), point == 0 and '#EE9C80' or c.White),
			Shape(('M0 0L1.1-1.1L0 %gz'):format(-length), point == 0 and c.RoofRedDark or c.Brass))
	end
	return table.concat(parts) .. Shape(Oval(0, 0, 0.5), c.RoofRed)
		.. Stroke('M-.9-8.2v-2.4l1.8 2.4v-2.4', pen.INK, 0.3)
end
Stand(-121, -45, Compass())
Stand(sheet.title[1], sheet.title[2] + 6, Shape('M-17-9H-24L-21.6-4.4L-24 .6H-17zM17-9H24L21.6-4.4L24 .6H17z',
	'#E6CF9F', 0.18) .. Shape('M-19-11.6Q0-13.4 19-11.6V-.8Q0-2.4-19-.8z', '#FBF3DE', 0.2)
	.. Stroke('M-18-10.8Q0-12.5 18-10.8V-1.8Q0-3.3-18-1.8z', c.RoofRed, 0.1))

table.sort(standing, function(a, b) return a.z < b.z or a.z == b.z and a.order < b.order end)
for _, thing in ipairs(standing) do flat[#flat + 1] = thing.svg end

local width, height = sheet.width / sheet.metre, sheet.height / sheet.metre
return Svg(('<svg xmlns="http://www.w3.org/2000/svg" width="%d" height="%d" viewBox="%.3f %.3f %.3f %.3f">%s</svg>')
	:format(sheet.width, sheet.height, -width / 2, -height / 2, width, height, table.concat(flat)))
