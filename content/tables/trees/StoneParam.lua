for key, row in pairs(StoneParam) do
	if row > 0 then
		local metal = key:match '^Ob_stn_or_01_(%d+)$'
		Row(key) { model = key, hp = 8, respawn_day = 5, item = 'Mtl_00_' .. (metal or '01'), num = 4 }
	end
end
