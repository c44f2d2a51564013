-- Lists scroll alike; screens say how many buttons stand beside and below each other, and how far apart. The
-- buttons hang from the top middle of their view.
local function List(key, columns, rows, width, height, changes)
	local row = {
		list_width = columns, list_height = rows, is_set_pos = true,
		first_pos = { x = (1 - columns) / 2 * width, y = -height / 2 }, offset_pos = { x = width, y = -height },
		auto_scroll = true, scroll_animation = true, scroll_rate = 0.05,
		scroll_sec = 0.12, bar_max_size = rows * height,
		hold_time = { 0.4, 0.15, 0.12, 0.1, 0.08, 0.06 },
	}
	for field, value in pairs(changes or {}) do row[field] = value end
	Row(key)(row)
end

-- How far apart the kit's rows and cells stand.
local ROW, CELL = 106, 148

List('CM_Appearance', 5, 3, 148, 148)
List('CM_Birthday', 7, 4, 108, 100)
List('Furniture', 4, 5, 112, 112)
List('QuestMenu', 1, 6, 0, ROW)
List('Calender', 7, 4, 146, 164)
List('NpcNote', 1, 6, 620, 126)
List('AnimalNote', 1, 6, 0, ROW)
List('Encyclopedia', 5, 6, 124, 126)
List('PhotoAlbum', 3, 2, 320, 190)
List('AssetsTournament', 1, 6, 0, 80)
List('AssetsAchievement', 1, 6, 0, ROW)
List('Tips', 1, 9, 0, 84)
List('OptionSettings', 1, 7, 0, 94)
List('ItemSearch', 5, 5, 110, 110)
List('ItemSearch_SubmitList', 4, 4, 110, 110, { auto_scroll = false })
List('BagItemList', 5, 5, CELL, CELL)
List('StorageItemList', 2, 7, 344, 104)
List('DeliveryBoxItemList', 2, 7, 344, 104)
List('HonestyBoxSlots', 1, 3, 0, 104)
List('CraftList', 1, 6, 0, ROW)
List('ShopBuyList', 1, 7, 0, ROW)
List('ShopSellList', 5, 5, CELL, CELL)
List('CookSpace', 1, 4, 0, 120)
List('CookRecipi', 1, 6, 0, ROW)
List('CookIngredient', 3, 1, 160, 160)
List('CookIngredientSelect', 1, 6, 0, ROW)
List('QuestDelivery', 5, 3, CELL, CELL)
List('QuestDelivery_NumSelect', 4, 1, CELL, CELL, { is_set_pos = false })  -- its window has places for them
List('MovingHome', 1, 5, 0, ROW)
List('WorldMapFastTravelMenu', 1, 8, 0, 72)
List('MusicSelect', 1, 6, 0, 80)
List('Mailbox', 1, 6, 0, ROW)
List('FeedingCraft', 1, 6, 0, ROW)
List('DayResult', 1, 6, 0, 80)
List('MineFloorSelect', 1, 5, 0, ROW)
