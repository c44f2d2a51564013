-- Where people are found, and a word with them.
local player, fields = require 'Player', require 'Fields'
local people = {}

local HALL, PAPER, BOAT, INN, STORE, GLASSHOUSE = { -44, -11 }, { -36, 18 }, { -40, 43 }, { -54, -10 }, { -34, -10 }, { -52, 18 }
local WORKSHOP, FENNS, STABLE, FURLONGS, COBBS = { -18, -3 }, { -3, 18 }, { -15, 18 }, { -18, -27 }, { -36, -55 }

-- In the order of a round, the doors behind which each may be.
local villagers = {
	{ 'Bruna', FENNS }, { 'Ivo', STABLE, FENNS }, { 'Felix', PAPER }, { 'Eskil', BOAT }, { 'Nils', BOAT },
	{ 'Paloma', GLASSHOUSE }, { 'Rosalba', INN }, { 'Caspar', INN, STORE }, { 'Pell', HALL }, { 'Toni', HALL },
	{ 'Dorrit', STORE }, { 'Midge', STORE }, { 'Gregor', WORKSHOP }, { 'Hedda', WORKSHOP },
	{ 'Osbert', FURLONGS, INN }, { 'Trudy', FURLONGS, INN }, { 'Maud', FURLONGS }, { 'Ulf', COBBS }, { 'Winnie', COBBS },
}
people.Round = {}
local doorsOf = {}
for i, villager in ipairs(villagers) do
	people.Round[i], doorsOf[villager[1]] = villager[1], { table.unpack(villager, 2) }
end
for _, name in ipairs { 'Eventide', 'Tick', 'Cross', 'Blot' } do table.insert(people.Round, name) end

-- Those whom no map shows.
local spots = {
	Otto = { -64.5, -1 }, Kofi = { -75, 2 }, Eventide = { 24, -54 }, Tick = { 24, -54 }, Cross = { 24, -54 }, Blot = { 24, -54 },
}

function people.IsLate() return Clock().hour >= 21 or Stamina() < 12 end

-- Finds somebody out of doors or behind one of their doors, and talks until something holds.
function people.TalkTo(name, holds)
	local function IsOver() return holds() or people.IsLate() end
	local function Find() return not IsOver() and Where(name) end
	player.LeaveRoom()
	if spots[name] and not IsOver() then player.Walk(spots[name], 1) end
	player.WorkAt(function() return Find() or not IsOver() and OnTheMap(name) end, 6, 0.6)
	for _, door in ipairs(doorsOf[name] or {}) do
		if IsOver() then break end
		if player.Enter(door) then player.WorkAt(Find, 3, 0.6) end
		player.LeaveRoom()
	end
	player.LeaveRoom()
	return holds()
end

local function NearestOutside(met)
	local nearest, place
	for _, name in ipairs(people.Round) do
		local at = not met[name] and OnTheMap(name)
		if at and (not place or player.Distance(at, Place()) < player.Distance(place, Place())) then nearest, place = name, at end
	end
	return nearest
end

-- A chat with so many: those who are about, the nearest first, and then those at their counters.
function people.Chat(count)
	local met = {}
	local function ChatWith(name)
		met[name] = true
		local function Find() return Where(name) or OnTheMap(name) end
		for _ = 1, 3 do
			if not pcall(player.Touch, Find, 0.6) then break end -- Some stand where only villagers get to.
			local isTalking = Within(2, function() return Shows 'TalkWindow' end) -- and not the grass being mown
			player.Listen()
			if isTalking then
				count = count - 1
				break
			end
		end
	end

	player.LeaveRoom()
	while count > 0 and not people.IsLate() and NearestOutside(met) do ChatWith(NearestOutside(met)) end
	for _, door in ipairs { WORKSHOP, STORE, INN, HALL, FENNS } do
		if count == 0 or people.IsLate() then return end
		if player.Enter(door) then
			for _, name in ipairs(people.Round) do
				if count > 0 and not met[name] and Where(name) then ChatWith(name) end
			end
		end
		player.LeaveRoom()
	end
end

return people
