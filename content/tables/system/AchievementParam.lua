-- The game service knows them by their keys.
for _, achievement in ipairs(Include 'tables/shared/Achievements') do
	local key = 'Achievement_' .. achievement.number
	Row(key) {
		id_android = key, icon_path = achievement.icon, is_secret = achievement.isSecret and 1 or 0,
		title_mes = 'ACHIEVE_NAME_' .. achievement.number, context_mes = 'ACHIEVE_TASK_' .. achievement.number,
		flag_ref = achievement.flag, harvest_ref = achievement.harvest, sell_ref = achievement.sold,
	}
end
