-- A villager offers a request when spoken to, and takes it in once the player carries all of it.
local e, requests = require 'shared/Events', Include 'requests/All'

for key in pairs(QuestParam) do
	local offer, handIn = requests.Events(key)
	if offer then
		Row(offer) (e.Touch { 'Requests/Offer', name = 'ACTION_TALK', when = { e.CanStart(key) } })
		Row(handIn) (e.Touch { 'Requests/HandIn', name = 'ACTION_TALK', when = { e.CanFinish(key) } })
	end
end
