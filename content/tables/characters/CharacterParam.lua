-- Who someone is follows from the key. Behaviour is for whoever brings them to life.

local Actions = require 'shared/Actions'
local Gaits = require 'shared/Gaits'
local people = Include 'people/All'
local fish = Include 'goods/Fish'

local VILLAGER, ANIMAL, COCKLE, FISH = 1, 2, 3, 4
local FEMALE = 1

-- The action states that a kind of character knows.
local function Knows(kind)
	return { action_register_start = Actions.first[kind], action_register_end = Actions.last[kind] }
end

-- What many have in common. The paces are those that the animations are made for.
local ANYONE = { head_obj_name = 'Head', walk_speed = 1.2, run_speed = 4.5, dash_speed = 6.5, rot_speed = 600 }
local SPEAKER = {
	face_type = 0, search_param = 'NpcCommon', target_priority = 'Human', talk_sound = 'SE_095', balloon_offset_y = 1.7,
}
local HUMAN = { layer_name = 'Chara', nav_mesh_agent_param = 'Human' }

-- The fields that a character has of its own go before those of its kind.
local function Is(key, fields, ...)
	for _, kind in ipairs { ... } do
		for name, value in pairs(kind) do
			if fields[name] == nil then fields[name] = value end
		end
	end
	Row(key)(fields)
end

local animalEvents = {
	Caf = 'CowChild', Cow = 'Cow', Lam = 'SheepChild', Sep = 'Sheep', Ser = 'SheepCut', Cik = 'ChickenChild',
	Sck = 'ChickenChild', Ckn = 'Chicken', Slk = 'Chicken', Hrs = 'Horse', Unc = 'Horse', Dog = 'Dog', Cgi = 'Dog',
	Cat = 'Cat', Bct = 'Cat',
}
local isLarge = { Caf = true, Cow = true, Lam = true, Sep = true, Ser = true, Hrs = true, Unc = true }
local animals = {}
for key, uid in pairs(CharacterParam) do
	if uid % 100 == 0 then animals[uid] = key end
end

-- The breeds that one can buy stand one above their animal.
local function Animal(key, uid)
	local name = animals[uid // 100 * 100]
	local gait = Gaits[name:sub(1, 3)]
	Is(key, {
		name = rawget(DomesticAnimalParam, key) and 'ANIMAL_NAME_' .. key,
		category = ANIMAL,
		param = name == 'Bird_01' and 'Brd_01' or name,
		character_asset = name == 'Bird_01' and 'Bird_04' or name,
		walk_speed = gait.walk, run_speed = gait.run, dash_speed = gait.run * 1.3,
		rot_speed = 240, balloon_offset_y = 0.4 + 2.2 * gait.legs,
		eventlist = animalEvents[name:sub(1, 3)], layer_name = 'Animal', target_priority = 'Animal',
		nav_mesh_agent_param = isLarge[name:sub(1, 3)] and 'Animal_L' or 'Animal_S',
	}, Knows(name == 'Bird_01' and 'Bird' or 'Animal'), ANYONE)
end

local function Player(key)
	Is(key, {
		name = 'NAME_Player',
		gender = key == 'Player_Female' and FEMALE or 0,
		customize = key, bustup = key, search_param = 'Player',
		action_register_blend_start = Actions.first.PlayerArms,
		action_register_blend_end = Actions.last.PlayerArms,
	}, Knows 'Player', SPEAKER, HUMAN, ANYONE)
end

local isFemale = {
	Brd = true, Ana = true, Mrk = true, Unq_01 = true, Unq_02 = true,
	Unq_04 = true, Unq_06 = true, Unq_09 = true, Unq_10 = true, Unq_12 = true,
}

-- In metres, of those whose head or hat is far from the usual height.
local heights = {
	God = 2.3, Ygo = 2, Sro = 1.95, Hrt = 1.9, Unq_01 = 2.1, Unq_02 = 1.3,
	Unq_06 = 1.95, Unq_07 = 2.15, Unq_09 = 1.45, Unq_12 = 2,
}

-- The skin and the eyes that a child may get from them, as places in shared/Looks, from 0.
local heirlooms = {
	Chf = { 1, 4 }, Ygo = { 2, 1 }, Brd = { 1, 7 }, Sro = { 4, 1 }, Ana = { 2, 3 }, Hrt = { 4, 0 }, Mrk = { 0, 5 },
}
local function Parent(who)
	local looks = heirlooms[who] or {}
	return { child_skin_type = looks[1], child_eye_type = looks[2] }
end

-- The friend stands in the conversation window as the player does.
local function ChildhoodFriend(key)
	local isMale, number = not key:find 'Female', key:match '_(%d%d)$' or '02'
	Is(key, {
		name = 'NAME_Toni', category = VILLAGER, gender = not isMale and FEMALE or 0,
		eventlist = 'Ev_Ptn_Chf_01', schedule_info = 'Chf',
		character_asset = (isMale and 'Men_' or 'Wmn_') .. number, npc_param = isMale and 'Chf_M' or 'Chf_F',
		bustup = isMale and 'Player_Male' or 'Player_Female',
	}, Parent 'Chf', Knows 'Person', SPEAKER, HUMAN, ANYONE)
end

-- Ygo_02_01 is Ygo in other clothes.
local function Villager(key)
	local name, clothes = key:match '^(%a+_?%d*)_%d%d$', key:sub(1, 6)
	local who = key:match '^Unq' and clothes or key:sub(1, 3)
	Is(key, {
		name = people.Label(people[who], 'NAME'), category = VILLAGER, character_asset = name,
		bustup = rawget(BustupCharaPostion, key) or who .. '_01_01',
		npc_param = rawget(NpcNoteParam, who) or rawget(NpcNoteParam, who .. '_01'),
		schedule_info = rawget(ScheduleInfo, who),
		eventlist = rawget(EventPattern, 'Ev_Ptn_' .. (who:match '^Unq' and who or who .. '_01'))
			or 'Ev_Ptn_np_' .. who:lower() .. '_01',
		gender = isFemale[who] and FEMALE or 0, balloon_offset_y = heights[who],
	}, Parent(who), Knows 'Person', SPEAKER, HUMAN, ANYONE)
end

local function Passerby(key)
	Is(key, {
		name = 'NAME_Tripper', gender = key:match '_W_' and FEMALE or 0, character_asset = key, bustup = key,
		eventlist = rawget(EventPattern, 'Ev_Ptn_' .. key:gsub('^Mb', 'mb')) or 'Npc',
	}, Knows 'Person', SPEAKER, HUMAN, ANYONE)
end

local function Child(key)
	local sex, number = key:match '^Kid_(%a)_0(%d)'
	Is(key, {
		name = 'NAME_Child', category = VILLAGER, gender = sex == 'W' and FEMALE or 0,
		character_asset = ('np_kid_%s_0%s'):format(sex:lower(), number),
		customize = ('Player_Child_%s_%s'):format(sex, number), bustup = key,
		npc_param = number == '3' and 'Child' or 'Child_0' .. number, -- the page in the notes is the grown child's
		eventlist = 'Ev_Ptn_' .. ({ 'Baby', 'Child', 'Kid' })[tonumber(number)],
		schedule_info = 'Child', balloon_offset_y = 0.65 + 0.2 * number,
		walk_speed = number == '2' and 0.45 or nil,
	}, Knows(number == '3' and 'Person' or 'Baby'), SPEAKER, HUMAN, ANYONE)
end

local function Cockle(key)
	local name = key:match '^Ch_(%a+)'
	Is(key, {
		name = people.Label(people[name], 'NAME'), category = COCKLE,
		character_asset = name .. '_01', bustup = name .. '_01_01', npc_param = name .. '_01',
		eventlist = 'Ev_Ptn_cl_' .. name:lower() .. '_01',
		schedule_info = name, balloon_offset_y = 0.9, layer_name = 'Coockle',
		nav_mesh_agent_param = 'Animal_S',
	}, Knows 'Person', SPEAKER, ANYONE)
end

-- The shadow in the water is the larger, the higher the fish's tier.
local function Fish(key)
	local tier = fish.byKey[key] and math.min(fish.byKey[key].tier, 5) or 1
	Is(key, {
		category = FISH, character_asset = 'Fish_0' .. tier, layer_name = 'Default',
		ai_asset = 'Fish', walk_speed = 0.4, rot_speed = 300,
	}, Knows 'Fish', ANYONE)
end

for key, uid in pairs(CharacterParam) do
	if uid == 0 then
		Row(key) {}
	elseif key:match '^Player' then
		Player(key)
	elseif key:match '^Childhood' then
		ChildhoodFriend(key)
	elseif uid < 3000 then
		Villager(key)
	elseif uid < 5000 then
		Passerby(key)
	elseif uid < 7000 then
		Child(key)
	elseif uid < 8000 then
		Cockle(key)
	elseif uid < 30000 then
		Animal(key, uid)
	else
		Fish(key)
	end
end
