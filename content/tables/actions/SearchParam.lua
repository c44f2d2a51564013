for _, key in ipairs { 'Player', 'NpcCommon' } do
	Row(key) {
		Search = { range = key == 'Player' and 3 or 6, angle_h = 60, angle_v = 45 },
		LookAt = { ctrl_bone = 'Head', angle_h = 70, angle_v = 30, angle_speed_h = 180, angle_speed_v = 90 },
	}
end
