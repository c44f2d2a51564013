-- The player brings what a villager has asked for. Whoever keeps it for now can still shop.
local play, chat, requests = require 'Play', require 'Chat', require 'Requests'

function main()
	local request = Quest.GetRunningQuest()
	local isHandedOver = requests.HandIn(request)
	local villager, you = play.CastTarget()
	if not isHandedOver and requests.GoesShopping() then return end
	chat.Greet(villager, you)
	if isHandedOver then
		villager.Smile(requests.Thanks(request))
		chat.Celebrates(villager)
	else
		chat.Chat(villager)
	end
	play.Curtain()
	GameInfo.AfterDailyTalk(Target)
end
