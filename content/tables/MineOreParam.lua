for key in pairs(MineOreParam) do
	if key == 'Stone' then
		Row(key) { itemid = 'Mtl_00_01', assets = 'Stone' }
	else
		Row(key) { itemid = rawget(ItemParam, (key:gsub('^Mine_Ore', 'Mtl_00'))) }
	end
end
