-- The people of Dellby by their names, with their keys in CharacterParam and NpcNoteParam. Each has a flag that says
-- whether the player has met them: the first one's is 1360.
local FIRST_MET_FLAG = 1360
local cast = {}

for place, entry in ipairs {
	'Toni ChildhoodFriend_Female Chf_F', 'Caspar Ygo_01_01 Ygo_01', 'Hedda Brd_01_01 Brd_01', 'Ivo Sro_01_01 Sro_01',
	'Trudy Ana_01_01 Ana_01', 'Nils Hrt_01_01 Hrt_01', 'Paloma Mrk_01_01 Mrk_01', 'Pell Unq_01_01 Unq_01',
	'Midge Unq_02_01 Unq_02', 'Osbert Unq_03_01 Unq_03', 'Maud Unq_04_01 Unq_04', 'Gregor Unq_05_01 Unq_05',
	'Dorrit Unq_06_01 Unq_06', 'Ulf Unq_07_01 Unq_07', 'Felix Unq_08_01 Unq_08', 'Rosalba Unq_09_01 Unq_09',
	'Bruna Unq_10_01 Unq_10', 'Eskil Unq_11_01 Unq_11', 'Winnie Unq_12_01 Unq_12', 'Kofi Unq_13_01 Unq_13',
	'Otto Dcj_01_01 None', 'Eventide God_01_01 God', 'Tick Ch_Aut_01_01 Aut_01', 'Cross Ch_Est_01_01 Est_01',
	'Blot Ch_Vel_01_01 Vel_01', 'Child Kid_M_01_01 Child',
} do
	local name, key, note = entry:match '(%S+) (%S+) (%S+)'
	cast[name] = { name = name, id = CharaId[key], note = NpcNoteParam[note], met = FIRST_MET_FLAG + place - 1 }
end

local people = {}

-- Toni is a man or a woman, whichever the player isn't, and the player's child is as old as it is.
function people.Named(name)
	local person = cast[name] or error('nobody is called ' .. name, 2)
	if name == 'Toni' then
		person.id = CharacterCS.GetChildhoodParam()
		person.note = person.id == CharaId.ChildhoodFriend_Male and NpcNoteParam.Chf_M or NpcNoteParam.Chf_F
	elseif name == 'Child' then
		person.id = Child.GetCharaParam()
	end
	return person
end

-- Keeps everybody's own self out of sight until the event ends, but leaves a contest its onlookers.
function people.SendVillagersAway()
	for name in pairs(cast) do CharacterCS.HideFieldChara(people.Named(name).id) end
end

-- The same for whoever might look on or listen, such as those who eat at the inn.
function people.SendAway()
	people.SendVillagersAway()
	for key, id in pairs(CharaId) do
		if key:match '^Mb_' then CharacterCS.HideFieldChara(id) end
	end
end

-- Who a scene object is; none for a tripper off the bus.
function people.Of(object)
	local id = CharacterCS.GetCharacterParamFromObj(object)
	for name in pairs(cast) do
		if people.Named(name).id == id then return cast[name] end
	end
end

return people
