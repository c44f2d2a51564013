-- The dresser offers the everyday outfits that the player owns. Clothes for a wedding and for the hot spring have no
-- icon: nobody chooses them.
local everyday = { '01', '02', '05', '06', '07', '08', '09', '10' }

local function Outfit(who, number, fields)
	fields.name_msg, fields.desc_msg = 'OUTFIT_NAME_' .. number, 'OUTFIT_ABOUT_' .. number
	Row(who .. number)(fields)
end

for who, sex in pairs { Men = 'M', Wmn = 'F' } do
	for i, number in ipairs(everyday) do
		Outfit(who, number, { icon_path = ('ITEM_ICON_CLOTHES_01_%s_00%d_00'):format(sex, i), disp_dressup = true,
			enable_flag = Include('goods/Works').outfitFlags[tonumber(number)] })
	end
	Outfit(who, '03', { enable_flag = 'Flag_52' })
	Outfit(who, '04', {})
end
