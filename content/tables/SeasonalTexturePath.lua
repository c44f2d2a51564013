for key, row in pairs(SeasonalTexturePath) do
	if row > 0 then
		Row(key) { path = 'Assets/textures/seasons/' .. key .. '.png' }
	end
end
