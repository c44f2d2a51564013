-- Lists scroll alike; screens say how many buttons stand beside and below each other.
local function List(key, columns, rows, width, height)
	Row(key) {
		list_width = columns, list_height = rows, is_set_pos = true,
		offset_pos = { x = width, y = -height },
		auto_scroll = true, scroll_animation = true, scroll_rate = 0.05, scroll_sec = 0.25, bar_max_size = 1,
		hold_time = { 0.4, 0.15, 0.12, 0.1, 0.08, 0.06 },
	}
end

List('CM_Appearance', 4, 3, 120, 120)
List('CM_Birthday', 7, 4, 96, 84)
List('Furniture', 3, 3, 150, 150)
List('QuestMenu', 1, 6, 0, 92)
List('Calender', 7, 4, 120, 110)
List('NpcNote', 4, 3, 150, 160)
List('AnimalNote', 1, 6, 0, 92)
List('Encyclopedia', 6, 4, 120, 120)
List('PhotoAlbum', 3, 2, 320, 190)
List('AssetsTournament', 1, 6, 0, 80)
List('AssetsAchievement', 1, 6, 0, 92)
List('Tips', 1, 8, 0, 72)
List('OptionSettings', 1, 8, 0, 76)
List('ItemSearch', 5, 5, 110, 110)
List('ItemSearch_SubmitList', 1, 6, 0, 80)
List('BagItemList', 5, 5, 116, 116)
List('StorageItemList', 5, 5, 116, 116)
List('DeliveryBoxItemList', 5, 5, 116, 116)
List('CraftList', 1, 6, 0, 92)
List('ShopBuyList', 1, 6, 0, 92)
List('ShopSellList', 5, 5, 116, 116)
List('CookSpace', 1, 4, 0, 120)
List('CookRecipi', 1, 6, 0, 92)
List('CookIngredient', 3, 1, 160, 0)
List('CookIngredientSelect', 1, 6, 0, 92)
List('QuestDelivery', 5, 3, 116, 116)
List('QuestDelivery_NumSelect', 1, 4, 0, 92)
List('MovingHome', 1, 5, 0, 92)
List('WorldMapFastTravelMenu', 1, 8, 0, 72)
List('MusicSelect', 1, 6, 0, 80)
List('Mailbox', 1, 6, 0, 100)
List('FeedingCraft', 1, 6, 0, 92)
List('DayResult', 1, 6, 0, 80)
List('MineFloorSelect', 1, 6, 0, 80)
