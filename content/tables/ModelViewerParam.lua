-- People and animals are shown by their character, things by their model; both stand in their key.
local families = { Cow = { 10000, 6 }, Sheep = { 11000, 6 }, Chicken = { 12000, 6 }, Horse = { 13000, 11 }, Dog = { 15000, 14 }, Cat = { 19000, 19 } }
local people = { Dcj_01 = 'Dcj_01_01', Aut_01 = 'Ch_Aut_01_01', Est_01 = 'Ch_Est_01_01', Vel_01 = 'Ch_Vel_01_01' }

local function Character(key)
	local family, number = key:match '^(%a+)_(%d%d)_'
	if families[family] then return families[family][1] + 100 * tonumber(number) end
	return rawget(CharacterParam, people[key] or key) or rawget(CharacterParam, key .. '_01') or 0
end

-- Kinds of things that all look alike
local alike = {
	RoomDirt = 'Ob_ntt_dt_01_01', Fertilizer = 'Ob_ntt_fz_01_01', Compost = 'Ob_ntt_cp_01_01', Food = 'Fn_fod_01_01',
	Mtl = 'Ob_wod_lg_01_01', Wood = 'Ob_wod_lg_01_01', Cnt = 'Frt_itm_ccn_01',
}

local function Model(key)
	local small = key:lower()
	for _, name in ipairs {
		key, (key:gsub('^Crop_', 'Item_')), (key:gsub('^Flower_', 'Item_')), 'Item_' .. key, (key:gsub('^CraftItem', 'Craft')),
		(small:gsub('^fish_(%a+)_', 'Ob_fis_%1_01_')), 'Ob_pic_' .. small, 'Frt_itm_' .. small, 'Ob_anl_' .. small,
		'Ob_anl_' .. small:gsub('%d+$', '01'), (key:gsub('^Mtl_0[01]', 'Ob_min_or_01')), alike[key:match '^%a+'],
	} do
		if rawget(StageObjectModel, name) then return StageObjectModel[name] end
	end
	return 0
end

for key, row in pairs(ModelViewerParam) do
	local isCharacter = row < ModelViewerParam.Item_Start
	Row(key) {
		model_param = isCharacter and Character(key) or Model(key),
		zoom_speed = 1, model_min_pos_z = isCharacter and -4 or -2, model_max_pos_z = isCharacter and -1.5 or -0.8,
		rotate_speed = 30, rotate_speed_controller = 120, enable_ground = isCharacter,
	}
end
