-- Clothes for a wedding and for the hot spring have no icon: nobody chooses them.
local icons = { '01', '02', '05', '06', '07', '08', '09', '10' }

for i, number in ipairs(icons) do
	for who, sex in pairs { Men = 'M', Wmn = 'F' } do
		Row(who .. number) { icon_path = ('ITEM_ICON_CLOTHES_01_%s_00%d_00'):format(sex, i), disp_dressup = number == '01' }
	end
end
