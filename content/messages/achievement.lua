-- What one can achieve: names and what to do for it.
for _, achievement in ipairs(Include 'tables/shared/Achievements') do
	Text('ACHIEVE_NAME_' .. achievement.number)(achievement.title)
	Text('ACHIEVE_TASK_' .. achievement.number)(achievement.task)
end
