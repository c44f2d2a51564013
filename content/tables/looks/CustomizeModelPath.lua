for key, row in pairs(CustomizeModelPath) do
	if row > 0 then
		Row(key) { template_name = 'Assets/models/people/' .. key .. '.prefab' }
	end
end
