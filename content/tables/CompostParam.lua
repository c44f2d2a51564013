for key in pairs(CompostParam) do
	Row(key) { item = key }
end
