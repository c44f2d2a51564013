for level = 1, 3 do
	local key = 'Ft_RidingTournament_0' .. level
	Row(key) {
		partmapID = 'Tournament_0' .. level, position = {0, 2, -3}, rotate = 90,
		debug_name = key, sub_area = 'Default', sound_area = 'SoundDefault',
	}
end
