-- Weeds, hay grass and corn; the better the corn, the more feed it makes.
Row 'Weed' { item_param = 'Weed', use_num = 1, craft_num = 1, craft_item_icon = 'ITEM_ICON_Food_01' }
Row 'Item_01' { item_param = 'CropLv1_Tim_01', use_num = 1, craft_num = 3, craft_item_icon = 'ITEM_ICON_Food_01' }
for level = 1, 4 do
	local corn = ('CropLv%d_Crn_02'):format(level)
	Row(corn) { item_param = corn, use_num = 1, craft_num = 1 + level, craft_item_icon = 'ITEM_ICON_Food_01' }
end
