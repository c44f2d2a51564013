for key, row in pairs(NavMeshData) do
	if row > 0 and key ~= 'Mine' then
		Row(key) { path = 'Assets/navigation/' .. key .. '.lua' }
	end
end
