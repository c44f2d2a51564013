-- A word with a villager. The first of each day brings the two a little closer.
local play, chat = require 'Play', require 'Chat'

function main()
	local villager, you = play.CastTarget()
	chat.Greet(villager, you)
	local hasSpoken = chat.Celebrates(villager) or require('Contest').NamesThemes(villager)
		or require('Presents').Gives(villager)
	if not hasSpoken then chat.Chat(villager) end
	play.Curtain()
	GameInfo.AfterDailyTalk(Target)
end
