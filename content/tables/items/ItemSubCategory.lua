-- A speciality is paid again each time that its points are full.
for _, good in ipairs(Include 'goods/All') do
	if good.subcategory then
		Row(good.subcategory) { sp_unit_point = 8, sp_happy_point = 10, sp_bonus_money = 3 * good.worth }
	end
end
