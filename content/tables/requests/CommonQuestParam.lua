-- A wish is for goods worth 150 G in the third chapter and up to 600 G in the last, and pays half as much again.
local requests, goods = Include 'requests/All', Include 'goods/All'

local DAYS, MOST, STACK = 5, 600, 99

for key in pairs(CommonQuestParam) do
	local tag, chapter, number = key:match '^(%a+)_Ch(%d%d)_(%d+)$'
	if tag then
		local good = goods.byKey[requests.Everyday(tag, tonumber(chapter)).goods[tonumber(number)]]
		for _, isInSeason in ipairs(good.seasons or {}) do
			assert(isInSeason, ('%s wishes for %s, which is not to be had all year'):format(key, good.key))
		end
		local count = math.min(math.ceil((150 + 50 * (chapter - 3)) / good.worth), MOST // good.worth, STACK)
		Row(key) { limit = DAYS, happy = 5, Request = { { item = good.items[1], num = count } },
			Reword = { { item = 'Money', num = math.floor(1.5 * count * good.worth + 0.5) } } }
	end
end
