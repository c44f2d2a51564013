-- Who stands where in a room, for its scene: Include('people/village/Indoors')('GeneralShop') gives the objects, which
-- belong where the middle of the doorway is 0, 0, 0. Somebody is seen there while their day has them in that house,
-- at the first of their spots whose hours hold. At night they are behind their bedroom doors.
local people = Include 'people/All'
local SOUTH, WEST, NORTH, EAST = 0, 90, 180, 270

-- Rows of NpcGeneratorParam.
local AWAKE, SHOP_HOURS, INN_HOURS = 'Param_1', 'Param_2', 'Param_3'
local LUNCH, WINTER_LUNCH, BUSY_LUNCH = 'Inn_Lunch', 'Inn_WinterLunch', 'Inn_BusyLunch'

local BEHIND_COUNTER, LEFT, RIGHT = { 0, -4.9, SOUTH }, { 1.2, -2.4, SOUTH }, { -1.2, -2.4, SOUTH }
-- Clear of the counter, which would take them for its clerk and send the player to its front, out of their reach.
local BY_COUNTER_LEFT, BY_COUNTER_RIGHT = { 2.2, -4.6, SOUTH }, { -2.2, -4.6, SOUTH }
local function Keeper(name, hours)
	return { name, 'Np_Shop_Standby', { hours, BEHIND_COUNTER }, { AWAKE, BY_COUNTER_RIGHT } }
end
local function At(name, tree, spot) return { name, tree, { AWAKE, spot } } end

-- The chairs at three of the inn's tables, two by two: x, z and yaw. Trees that end in a number sit on that one.
local chairs = {}
for _, at in ipairs { {-3.5, -1.8}, {3.5, -1.8}, {-3.5, -4.2} } do
	for side = -1, 1, 2 do table.insert(chairs, { at[1] + side * 0.82, at[2], side * -90 }) end
end
local function BesideChair(tree)
	local x, z = table.unpack(chairs[tonumber(tree:match '%d$')])
	return { x, z + 0.75, SOUTH }
end
local function AtTable(name, tree) return At(name, tree, BesideChair(tree)) end

-- Each: who, their tree, and spots { hours, { x, z, yaw } }.
local rooms = {
	VillageHall = {
		At('Pell', 'Think', { 0.4, -4.4, SOUTH }), At('Toni', 'ReadLetter_Stand_1', { -4.2, -7.3, SOUTH }),
	},
	NewspaperShop = { At('Felix', 'ReadBook_Stand_1', LEFT) },
	SouvenirShop = { At('Paloma', 'Think', RIGHT) },
	FishermanRoom = { At('Eskil', 'ReadLetter_Stand_1', RIGHT), At('Nils', 'Idoling_M', LEFT) },
	Restaurant = { Keeper('Rosalba', INN_HOURS), At('Caspar', 'Worry', { 2.6, -6.3, SOUTH }),
		AtTable('Felix', 'ReadNewsPaper_1'), AtTable('Gregor', 'SitEat_2'),
		AtTable('Trudy', 'SitEat_3'), AtTable('Osbert', 'SitTalk_4'),
		AtTable('Hedda', 'SitTalk_2'), AtTable('Maud', 'SitTalk_5'), AtTable('Winnie', 'SitTalk_6') },
	GeneralShop = { Keeper('Dorrit', SHOP_HOURS), At('Midge', 'Think', BY_COUNTER_LEFT),
		At('Caspar', 'Worry', { -1.2, -2.4, NORTH }), At('Winnie', 'Idoling_W', { 1.2, -2.4, EAST }) },
	CraftShop = { Keeper('Gregor', SHOP_HOURS), At('Hedda', 'Think', LEFT) },
	AnimalShop = { Keeper('Bruna', SHOP_HOURS), At('Ivo', 'ReadBook_Stand_1', LEFT) },
	AnimalHut = { At('Ivo', 'Idoling_M', { 0, -4.2, NORTH }) },
	FarmerRoom = {
		At('Osbert', 'Think', RIGHT),
		At('Maud', 'Idoling_W', { 0, -3.4, SOUTH }),
		At('Trudy', 'ReadBook_Stand_1', LEFT),
	},
	MineManagerRoom = { At('Ulf', 'Worry', RIGHT), At('Winnie', 'Idoling_W', LEFT) },
}

-- Those who only come to eat, and keep no schedule: their character, their tree and their hours. In winter, villagers
-- take the place of the first two in the afternoon.
local diners = {
	{ 'Mb_adl_W_01_02', 'SitTalk_5', LUNCH, WINTER_LUNCH }, { 'Mb_adl_M_01_02', 'SitEat_6', LUNCH, WINTER_LUNCH },
	{ 'Mb_adl_W_02_03', 'SitEat_4', BUSY_LUNCH }, { 'Mb_kid_W_01_01', 'SitChair_3', BUSY_LUNCH },
}

local function Inn()
	local objects = {}
	for i, chair in ipairs(chairs) do
		objects[i] = Object('Chair' .. i .. 'Seat') { position = {chair[1], 0, chair[2]}, rotation = {0, chair[3], 0} }
	end
	for _, diner in ipairs(diners) do
		local character, tree = table.unpack(diner)
		local hours = {}
		for k = 3, #diner do table.insert(hours, { id = diner[k] }) end
		local x, z, yaw = table.unpack(BesideChair(tree))
		table.insert(objects, Object(character .. 'AtTable') { position = {x, 0, z}, rotation = {0, yaw, 0},
			NpcGenerator { spawnPoints = hours },
			Object 'Gate' { CharacterGate { character = character, tree = tree } } })
	end
	return objects
end

local function Occupant(entry)
	local person = people[entry[1]]
	local spots, spawnPoints = {}, {}
	for i = 3, #entry do
		local hours, x, z, yaw = entry[i][1], table.unpack(entry[i][2])
		table.insert(spots, Object('Spot' .. i - 2) { position = {x, 0, z}, rotation = {0, yaw, 0} })
		table.insert(spawnPoints, { id = hours, at = 'Spot' .. i - 2 })
	end
	return Object(person.id .. 'Indoors') {
		NpcGenerator { spawnPoints = spawnPoints }, spots,
		Object 'Gate' {
			CharacterGate {
				character = person.character, schedule = person.key, tree = entry[2], objectName = person.id,
				autoTalkGroup = person.number, receiptNPC = true,
			},
			people.Carried(person),
		},
	}
end

return function(house)
	local occupants = {}
	for i, entry in ipairs(rooms[house] or {}) do occupants[i] = Occupant(entry) end
	if house == 'Restaurant' then table.insert(occupants, Inn()) end
	return occupants
end
