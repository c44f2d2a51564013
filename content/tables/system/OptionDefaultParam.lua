-- Each of the 15 steps sounds as much louder as the one before.
local gain = {}
for step = 0, 14 do
	gain[step + 1] = (step / 14) ^ 2
end

Row 'DefaultSetting' {
	input_mode = 0, move_ctrl_type = true,
	zoom_cam_speed = 1, zoom_cam_speed_min_rate = 0.5, zoom_cam_speed_max_rate = 2,
	slide_cam_speed = 1, slide_cam_speed_min_rate = 0.5, slide_cam_speed_max_rate = 2,
	bgm_volume = 10, se_volume = 11, environmental_volume = 10,
	volume = gain, volume_se = gain, volume_env = gain,
}
