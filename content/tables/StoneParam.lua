for key in pairs(StoneParam) do
	Row(key) { model = key }
end
