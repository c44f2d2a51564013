-- What the buttons do, in the bar at the edge of the screen. A caption is a text: GUIDE_ and its name.
local columns = {
	A = 'a', B = 'b', X = 'x', Y = 'y', LR = 'lr', StickL = 'stickL',
	StickR = 'stickR', StickR_UpDown = 'stickR_ud', Plus = 'plus', hold_Y = 'hold_y',
}
local function Guide(group, captions)
	local row = {}
	for button, caption in pairs(captions) do
		row['active_' .. button] = 1
		row['mes_id_' .. columns[button]] = 'GUIDE_' .. caption
	end
	Row(group)(row)
end

Guide('Default', { A = 'CHOOSE', B = 'BACK' })
Guide('Default_Model', { A = 'CHOOSE', B = 'BACK', StickR = 'TURN' })
Guide('Decide_Only', { A = 'CHOOSE' })
Guide('Detail_Model_Stick', { B = 'BACK', StickR = 'TURN' })
Guide('Detail_Model_Shoulder', { B = 'BACK', LR = 'TURN' })
Guide('NumSelect', { A = 'CHOOSE', B = 'BACK', LR = 'TENS' })
Guide('BustUp', { A = 'NEXT' })
Guide('Option_Settings', { A = 'CHOOSE', B = 'BACK', Y = 'RESET' })

-- The menu
Guide('MainMenu_Close_Only', { B = 'CLOSE' })
Guide('MainMenu_Note', { B = 'CLOSE', StickR = 'TURN' })
Guide('MainMenu_Scroll', { B = 'CLOSE', StickR_UpDown = 'SCROLL' })
Guide('MainMenu_Quest_Recieve', { A = 'CHOOSE', B = 'BACK' })
Guide('MainMenu_Animal_Note_Whistle', { A = 'CHOOSE', B = 'CLOSE', StickR = 'TURN' })
Guide('MainMenu_Animal_Note', { A = 'CHOOSE', B = 'CLOSE', StickR = 'TURN' })
Guide('MainMenu_Animal_Note_Tournament', { A = 'ENTER', B = 'BACK', StickR = 'TURN' })
Guide('MainMenu_Animal_Note_Tournament_Disable', { B = 'BACK', StickR = 'TURN' })
Guide('MainMenu_Photo_List', { A = 'LOOK', B = 'CLOSE' })
Guide('MainMenu_Photo_RemoveList', { A = 'MARK', B = 'BACK', X = 'DELETE' })
Guide('MainMenu_Photo_Focus', { B = 'BACK', LR = 'NEXT' })
Guide('MainMenu_Tips', { A = 'READ', B = 'CLOSE' })

-- The map. The groups of a place differ in what one can do there.
for _, travel in ipairs { '', '_UnlockFastTravel' } do
	local function Map(group, a)
		Guide(group .. travel, { A = a, B = 'CLOSE', X = 'WALK', Y = 'TO_ME', StickL = 'MOVE', StickR_UpDown = 'ZOOM' })
	end
	Map('WorldMap_Cursor', 'MARK')
	Map('WorldMap_Cursor_NonPin', 'MARK')
	Map('WorldMap_Cursor_Pin', 'MARK')
	Map('WorldMap_Cursor_Player', nil)
end
Guide('WorldMap_FastTravel',
	{ A = 'TRAVEL', B = 'CLOSE', X = 'WALK', Y = 'TO_ME', StickL = 'MOVE', StickR_UpDown = 'ZOOM' })
Guide('WorldMap_Indoors', { B = 'CLOSE', Y = 'TO_ME', StickL = 'MOVE', StickR_UpDown = 'ZOOM' })
Guide('WorldMap_Indoors_FastTravel',
	{ A = 'TRAVEL', B = 'CLOSE', Y = 'TO_ME', StickL = 'MOVE', StickR_UpDown = 'ZOOM' })
Guide('WorldMap_ItemSearch', { A = 'SEARCH', B = 'BACK', X = 'CLEAR' })
Guide('WorldMap_ItemSearch_Remove', { A = 'STOP_SEARCH', B = 'BACK', X = 'CLEAR' })

-- Bag and storage
Guide('ItemBag', { A = 'CHOOSE', B = 'BACK', X = 'DETAILS', Y = 'SORT' })
Guide('ItemBag_Move', { A = 'PUT_DOWN', B = 'BACK' })
Guide('ItemStorage', { A = 'CHOOSE', B = 'BACK', X = 'MOVE_ALL', Y = 'SORT', LR = 'OTHER_SIDE' })
Guide('ItemStorage_Move', { A = 'PUT_DOWN', B = 'BACK' })

-- Kitchen and feed machine
Guide('Cooking_Recipi', { A = 'CHOOSE', B = 'BACK', Y = 'INGREDIENTS' })
Guide('Cooking_Recipi_Unselectable', { B = 'BACK', Y = 'INGREDIENTS' })
Guide('Cooking_Ingredient_Type', { A = 'CHOOSE', B = 'BACK' })
Guide('Cooking_Ingredient_Type_Unselectable', { B = 'BACK' })
Guide('Cooking_Ingredient', { A = 'CHOOSE', B = 'BACK' })
Guide('FeedingCraft_List', { A = 'CHOOSE', B = 'BACK' })
Guide('FeedingCraft_Start_Enable', { A = 'CHOOSE', B = 'BACK', Plus = 'START' })
Guide('FeedingCraft_Start_Disable', { A = 'CHOOSE', B = 'BACK' })

-- Tips
Guide('TipsDialog', { A = 'NEXT' })
Guide('TipsDialog_Close', { A = 'CLOSE' })
Guide('TipsLoading', { A = 'NEXT' })

-- Photos
for picture, swap in pairs { Landscape = 'SELFIE', Selfie = 'WHOLE_BODY', WholeBody = 'LANDSCAPE' } do
	for _, without in ipairs { '', '_DisableFarmPad', '_DisableOption', '_DisableFarmPadOption' } do
		Guide('PhotoMode' .. picture .. without, { A = 'SHOOT', B = 'BACK', Y = swap, StickR = 'LOOK_ROUND' })
	end
end
