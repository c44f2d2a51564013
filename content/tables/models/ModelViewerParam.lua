-- People and animals are shown by their character, things by their model; both stand in their key.
local families = {
	Cow = { 10000, season = 1 }, Sheep = { 11000, season = 0 }, Chicken = { 12000, season = 0 },
	Horse = { 13000, season = 2 }, Dog = { 15000, season = 1 }, Cat = { 19000, season = 2 },
}
local people = { Dcj_01 = 'Dcj_01_01', Aut_01 = 'Ch_Aut_01_01', Est_01 = 'Ch_Est_01_01', Vel_01 = 'Ch_Vel_01_01' }

local function Character(key)
	local family, number = key:match '^(%a+)_(%d%d)_'
	if families[family] then return families[family][1] + 100 * tonumber(number) end
	return rawget(CharacterParam, people[key] or key) or rawget(CharacterParam, key .. '_01') or 0
end

-- People stand on the ground of the season in which they were born.
local everybody = Include 'people/All'
local function SeasonOf(key)
	local stem = key:match '^%a+'
	local person = everybody[key] or everybody[stem] or key:match '^ChildhoodFriend' and everybody.Toni
	return families[stem] and families[stem].season or person and person.born and person.born[1] or 0
end

local models = {}
for _, good in ipairs(Include 'goods/All') do
	for _, key in ipairs { good.key, 'Flower_' .. (good.name or ''), good.key == 'Cnt_01' and 'Cnt_09' or '' } do
		if good.category ~= 'Seed' or key == good.key then models[key] = models[key] or good.model end
	end
end

-- The viewer fits every model into one metre. Things are seen from a little above, and tools from the side.
for key, row in pairs(ModelViewerParam) do
	local isCharacter = row < ModelViewerParam.Item_Start
	Row(key) {
		model_param = isCharacter and Character(key) or models[key] and StageObjectModel[models[key]] or 0,
		model_scale = 1,
		model_rot = { y = isCharacter and 180 or rawget(ToolParam, key) and 110 or 155 },
		camera_rot = { x = isCharacter and 6 or 22 },
		zoom_speed = 1, model_min_pos_z = isCharacter and -2.7 or -3.1, model_max_pos_z = -1.9,
		rotate_speed = 30, rotate_speed_controller = 120, enable_ground = isCharacter,
		season = isCharacter and SeasonOf(key) or 0,
	}
end
