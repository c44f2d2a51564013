-- What the player can do with their child. Of the events whose conditions hold, the last in each list starts.
local function Offers(key, ...)
	local events = {}
	for rank, id in ipairs { ... } do events[rank] = { id = id, priority = rank } end
	Row(key) { cursor = 'Cursor_20', distance = 1.25, events = events }
end

for _, key in ipairs { 'Ev_Ptn_Baby', 'Ev_Ptn_Child' } do
	Offers(key, EventList.PlayWithChild, EventList.BuyMilk, EventList.Cuddle, EventList.GiveChildItem,
		EventList.GiveMilk)
end
Offers('Ev_Ptn_Kid', EventList_Common_Talk.Talk, EventList.GiveChildItem)
