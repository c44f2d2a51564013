-- A tip's texts bear its key: Tips_Com_001_TITLE, Tips_Com_001_1 and so on.
local categories = {
	Com = 'Common', Crop = 'Crop', Anim = 'Animal', Home = 'House',
	Shop = 'House', Else = 'Others', Load = 'LoadingOnly',
}

-- The pictures of each kind of tip, and the numbers that they have.
local pictures = {
	Com = { 'tips_com', 1, 22 },
	Crop = { 'tips_crop', 1, 10 },
	Anim = { 'tips_animal', 1, 15 },
	Home = { 'tips_house', 1, 23 },
	Else = { 'tips_other', 1, 10 },
	Shop = { 'tips_controller_shop', 6, 7 },
	Controller = { 'tips_controller', 1, 1 },
}

-- For its first page; it stays while the others are read.
local function PictureOf(key, kind)
	if not pictures[kind] then return rawget(TipsImageParam, key .. '_01') end
	if key == 'Tips_Com_021b' then key = 'Tips_Com_013' end -- Both tell of the bottle.
	local name, first, last = table.unpack(pictures[kind])
	local number = math.max(first, math.min(last, tonumber(key:match '%d+')))
	return TipsImageParam[('%s_%02d_001'):format(name, number)]
end

for key, uid in pairs(TipsDialogParam) do
	local kind = key:match '^Tips_Controller_(%a+)_' or key:match '^Tips_(%a+)_'
	local category = key:match '^GoIngame' and 'GoIngame_LoadingOnly' or categories[kind]
		or key == 'None' and 'All' or 'Common'
	local pages = {}
	for page = 1, 10 do
		pages[page] = { mes_id = rawget(MsgId, key .. '_' .. page) }
	end
	pages[1].sprite_path = PictureOf(key, kind)
	Row(key) {
		category = category, enable_cancel = true, useHalfFade = true, showFlag = 1701 + uid, param = pages,
		title_mes_id = rawget(MsgId, key .. '_TITLE'),
	}
end
