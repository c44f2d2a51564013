for key, row in pairs(TreeSeasonParam) do
	if key == 'Ded_1' then
		Row(key) { pattern = { 'Ded_1_all', 'Ded_1_all', 'Ded_1_all', 'Ded_1_all' } }
	elseif row > 0 then
		Row(key) { pattern = { key .. '_Spring', key .. '_Summer', key .. '_Autumn', key .. '_Winter' } }
	end
end
