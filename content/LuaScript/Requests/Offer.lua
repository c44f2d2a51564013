-- A villager asks for something, but first speaks of a birthday. An everyday wish may be turned down; any other is simply
-- noted.
local play, wait, chat, requests = require 'Play', require 'Wait', require 'Chat', require 'Requests'

local function Accepts(request)
	if not Quest.IsCommonQuest(request) then return true end
	UIWindow.OpenCommonQuestDialog(request)
	wait.For(UIWindow.IsClose)
	local accepts = UIWindow.GetCommonQuestDialogResult()
	UIWindow.ReleaseCommonQuestDialog()
	return accepts
end

function main()
	local request = Quest.GetRunningQuest()
	local villager, you = play.CastTarget()
	chat.Greet(villager, you)
	local asks = not chat.Celebrates(villager)
	if asks then villager.Says(requests.Asking(request)) end
	play.Curtain()
	if asks and Accepts(request) then
		Quest.StartQuest(request)
		Sound.PlaySe(SoundId.SE_075)
		UIWindow.OpenQuestRegister(request)
		wait.For(UIWindow.IsClose)
		UIWindow.ReleaseQuestItemDialog()
	end
	GameInfo.AfterDailyTalk(Target)
end
