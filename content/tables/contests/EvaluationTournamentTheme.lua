local goods = Include 'goods/All'

for number, theme in ipairs(require 'shared/Themes') do
	local suits = {}
	for _, kind in ipairs(theme.animals or {}) do table.insert(suits, AnimalCategory[kind]) end
	for _, good in ipairs(theme.takes and goods or {}) do
		if theme.takes(good) then table.insert(suits, ItemParam[good.items[1]]) end
	end
	assert(#suits > 0, 'nothing is ' .. theme[1])
	Row(number - 1) {
		name = 'CONTEST_THEME_' .. number, type = theme.type,
		level = theme.slots, animal_point = {0, 85, 100}, item = suits,
	}
end
