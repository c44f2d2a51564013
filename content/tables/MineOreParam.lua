for key in pairs(MineOreParam) do
	Row(key) { itemid = rawget(ItemParam, (key:gsub('^Mine_Ore', 'Mtl_00'))) }
end
