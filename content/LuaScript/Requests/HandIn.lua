-- The player brings what a villager has asked for. Whoever keeps it for now can still shop.
local play, chat, requests = require 'Play', require 'Chat', require 'Requests'

local shops = { Dorrit = 'ShopOpen_Item', Bruna = 'ShopOpen_Animal', Gregor = 'ShopOpen_Craft' }

function main()
	local request = Quest.GetRunningQuest()
	local isHandedOver = requests.HandIn(request)
	local villager, you = play.CastTarget()
	local shop = shops[villager.person.name]
	if shop and not isHandedOver then return EventManager.AddNextEvent(EventId[shop], Target) end
	chat.Greet(villager, you)
	if isHandedOver then villager.Smile(requests.Thanks(request)) else chat.Chat(villager) end
	play.Curtain()
	GameInfo.AfterDailyTalk(Target)
end
