for key in pairs(FarmItemParam) do
	Row(key) { item = key }
end
