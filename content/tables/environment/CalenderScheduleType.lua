-- How the details are laid out.
local TIMED, SALE, BIRTHDAY, WEDDING = 0, 1, 2, 3

for _, key in ipairs {
	'Tournament_00', 'Tournament_01', 'Tournament_02', 'Tournament_11',
	'Tournament_12', 'Tournament_13', 'Tournament_14', 'StoryHarvestFes',
} do
	local hours = key:match '^Tournament_0' and 'CALENDER_FROM_TO' or 'CALENDER_FROM'
	Row(key) { type = TIMED, mes_id = { 0, hours, 'CALENDER_ABOUT_' .. key } }
end
Row 'ShopSale' { type = SALE }
Row 'Birthday' { type = BIRTHDAY }
Row 'Wedding' { type = WEDDING }
