-- What the player can do with each villager. Of the events whose conditions hold, the one of the highest rank starts.
-- A present in the player's hands goes before a new request, but what a request asks for is no present.
local TALK, SHOP, OFFER, GIFT, HAND_IN, HEART, STORY = 1, 2, 3, 4, 5, 6, 7

-- Lists of event uids by the key of a pattern.
local offers = {
	[SHOP] = {
		Ev_Ptn_Unq_05 = { EventList.ShopOpen_Craft }, Ev_Ptn_Unq_06 = { EventList.ShopOpen_Item },
		Ev_Ptn_Unq_09 = { EventList.ShopOpen_Cooking }, Ev_Ptn_Unq_10 = { EventList.ShopOpen_Animal },
		Ev_Ptn_Unq_13 = { EventList_Common.com_shop_peddller_01 },
	},
	[OFFER] = {}, [HAND_IN] = {},
	[STORY] = require('shared/Story').Offers,
}

local requests, keys = Include 'requests/All', {}
for key in pairs(QuestParam) do table.insert(keys, key) end
table.sort(keys)
for _, key in ipairs(keys) do
	local offer, handIn = requests.Events(key)
	if offer then
		local pattern = requests.Find(key).client.pattern
		for rank, event in pairs { [OFFER] = offer, [HAND_IN] = handIn } do
			offers[rank][pattern] = offers[rank][pattern] or {}
			table.insert(offers[rank][pattern], EventList_Quest[event])
		end
	end
end

for key in pairs(EventPattern) do
	local isChild = key == 'Ev_Ptn_Baby' or key == 'Ev_Ptn_Child' or key == 'Ev_Ptn_Kid'
	local isTripper = key == 'Npc' or key:find '_mb_'
	if isTripper or key:find '^Ev_Ptn_' and not isChild then
		local events = { { id = EventList_Common_Talk.Talk, priority = TALK } }
		local takesGifts = not isTripper and key ~= 'Ev_Ptn_np_dcj_01' -- Otto has no page in the notes, and so no likes.
		if takesGifts then table.insert(events, { id = EventList.GiveNpcItem, priority = GIFT }) end
		for _, id in ipairs(require('shared/Sweethearts').Offers[key] or {}) do
			table.insert(events, { id = id, priority = HEART })
		end
		for _, id in ipairs(require('shared/Beats').Offers[key] or {}) do
			table.insert(events, { id = id, priority = STORY })
		end
		for _, rank in ipairs { SHOP, OFFER, HAND_IN, STORY } do
			for _, id in ipairs(offers[rank][key] or {}) do table.insert(events, { id = id, priority = rank }) end
		end
		-- Far enough to reach across a counter.
		Row(key) { cursor = 'Cursor_20', distance = offers[SHOP][key] and 2.3 or 1.7, events = events }
	end
end
