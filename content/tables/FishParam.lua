for key in pairs(FishParam) do
	if key ~= 'None' then
		local sizes = {}
		for size = 1, 4 do
			sizes[size] = { item = key:gsub('^Fish', 'FishLv' .. size) }
		end
		Row(key) { chara = key, product = sizes }
	end
end
