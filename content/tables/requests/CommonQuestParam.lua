-- A wish is for goods worth 150 G in the third chapter and up to 600 G in the last, and pays half as much again. Where
-- five days don't give as many, it is for fewer, and pays twice their worth. That is still less than they cost in any shop.
local requests, goods, Reach = Include 'requests/All', Include 'goods/All', Include 'requests/Reach'

local DAYS, MOST = 5, 600
local PAY, PAY_FOR_FEW = 1.5, 2 -- times the worth

for key in pairs(CommonQuestParam) do
	local tag, chapter, number = key:match '^(%a+)_Ch(%d%d)_(%d+)$'
	if tag then
		chapter = tonumber(chapter)
		local good = goods.byKey[requests.Everyday(tag, chapter).goods[tonumber(number)]]
		for _, isInSeason in ipairs(good.seasons or {}) do
			assert(isInSeason, ('%s wishes for %s, which is not to be had all year'):format(key, good.key))
		end
		local wanted, most = math.min(math.ceil((150 + 50 * (chapter - 3)) / good.worth), MOST // good.worth), Reach(good)
		local count, pay = math.min(wanted, most), wanted > most and PAY_FOR_FEW or PAY
		Row(key) { limit = DAYS, happy = 5, Request = { { item = good.items[1], num = count } },
			Reword = { { item = 'Money', num = math.floor(pay * count * good.worth + 0.5) } } }
	end
end
