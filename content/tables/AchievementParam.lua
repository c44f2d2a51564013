-- The game service knows them by their keys.
for key in pairs(AchievementParam) do
	Row(key) { id_android = key }
end
