-- A word with a villager. The first of each day brings the two a little closer.
local play, chat = require 'Play', require 'Chat'

function main()
	local villager, you = play.CastTarget()
	chat.Greet(villager, you)
	if not require('Contest').NamesThemes(villager) and not require('Presents').Gives(villager) then chat.Chat(villager) end
	play.Curtain()
	GameInfo.AfterDailyTalk(Target)
end
