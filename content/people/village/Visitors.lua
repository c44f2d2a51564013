-- Those who keep no schedule: a row of NpcGeneratorParam says when each of them is there.
local people, v = Include 'people/All', Include 'tables/shared/Village'

local function Visitor(name, row, x, y, z, yaw, gate)
	return Object(name .. 'Spot') { position = {x, y, z}, rotation = {0, yaw, 0},
		NpcGenerator { spawnPoints = row }, Object 'Gate' { CharacterGate(gate) } }
end

local function Rows(...)
	local rows = {}
	for i, id in ipairs { ... } do rows[i] = { id = id } end
	return rows
end

local function Person(name, rows, x, y, z, yaw, tree)
	local person = people[name]
	return Visitor(name, rows, x, y, z, yaw, {
		character = person.character, tree = tree, objectName = name,
		autoTalkGroup = person.number, receiptNPC = tree ~= 'RandomMove',
	})
end

local function Tripper(character, row, x, y, z, yaw, tree)
	return Visitor(character, Rows(row), x, y, z, yaw, { character = character, tree = tree })
end

-- Who looks on at the contests, also while they are held.
local onlookers = {}
for _, contest in ipairs(Include 'contests/Crowds') do
	for _, tripper in ipairs(contest.trippers) do
		local character, x, z, yaw, tree = table.unpack(tripper)
		table.insert(onlookers, Visitor(contest.id .. character, Rows('Contest_' .. contest.id), x, v.LevelAt(x, z), z, yaw,
			{ character = character, tree = tree, tournamentCreate = true }))
	end
end

-- A table on the square, south of the road, and the chairs at it.
local TABLE = { -32.3, 0.8 }
local function Chair(number, side)
	return Object('Chair' .. number .. 'Seat') {
		position = {TABLE[1] + side * 0.82, 2, TABLE[2]}, rotation = {0, side * -90, 0},
	}
end

return {
	Chair(7, -1), Chair(8, 1), onlookers, Include 'people/village/Animals',
	Person('Eventide', Rows 'NpcGen_np_god_01_02', 50.2, 2, 3.2, 0, 'Think'),
	Person('Eventide', Rows 'NpcGen_np_god_01_01', 24, 7, -57.3, 0, 'Think'),
	Person('Tick', Rows 'NpcGen_cl_aut_01_01', 26, 7, -54.5, 0, 'RandomMove'),
	Person('Cross', Rows 'NpcGen_cl_est_01_01', 34.5, 7, -54.5, 0, 'RandomMove'),
	Person('Blot', Rows 'NpcGen_cl_vel_01_01', 21.5, 7, -54.5, 0, 'RandomMove'),
	Person('Otto', Rows 'NpcGen_np_dcj_01_01', people.Otto.stands[1], 2, people.Otto.stands[2], 20, 'Worry'),
	Person('Kofi', Rows('NpcGen_unq_13_01_01', 'NpcGen_unq_13_01_02'), -74.2, 2, -3.7, 0, 'Np_Shop_Standby'),

	Tripper('Mb_adl_W_01_03', 'Square_Table', TABLE[1] - 0.8, 2, TABLE[2] + 1.3, 0, 'SitTalk_7'),
	Tripper('Mb_adl_M_01_03', 'Square_Table', TABLE[1] + 0.8, 2, TABLE[2] + 1.3, 0, 'SitEat_8'),
	Tripper('Mb_adl_W_01_03', 'Square_Stall', -30.7, 2, -6, 200, 'Think'),
	Tripper('Mb_adl_M_01_03', 'Square_Stall', -29.3, 2, -6.1, 160, 'Idoling_M'),
	Tripper('Mb_adl_M_01_01', 'NpcGen_mb_vil01_01', -54, 2, 1.5, 150, 'Think'),
	Tripper('Mb_adl_W_01_01', 'NpcGen_mb_tur01_01', -23, 0.6, 48.5, 0, 'Idoling_W'),
	Tripper('Mb_adl_W_02_01', 'NpcGen_mb_vil10_02', 26, 2, 16, 60, 'ReadBook_Stand_1'),

	Object 'ShyBirdSpot' {
		position = {-72, 7, -46}, NpcGenerator { spawnPoints = Rows 'NpcGen_mb_anm01_01' },
		Object 'Gate' {
			CharacterGate { character = 'Bird_01', tree = 'Animal_Rare_01' },
			AICommonParam { cautionRange = 7, escapeRange = 3.5, escapeSpeed = 6, radius = 3, time = 2, variant = 50 },
		},
	},
}
