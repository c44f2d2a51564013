for key in pairs(MineItemParam) do
	Row(key) { ItemParam = key ~= 'Default' and key or 'None' }
end
