for key in pairs(TitlePlacementFlagType) do
	Row(key) { name = key }
end
