for key, row in pairs(StoneParam) do
	if row > 0 then Row(key) { model = key, hp = 8, respawn_day = 5, item = 'Mtl_00_01', num = 4 } end
end
