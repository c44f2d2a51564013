for key, row in pairs(CustomizeTexturePath) do
	if row > 0 then
		Row(key) { path = 'Assets/textures/people/' .. key .. '.png' }
	end
end
