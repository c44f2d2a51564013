-- The spouse has remembered what day it is.
local play, chat, family = require 'Play', require 'Chat', require 'Family'
local remembered = require('HeartEvents').REMEMBERED
local CONGRATULATED = 782
local OCCASIONS = {
	[remembered.WeddingAnniversary] = 'anniversary',
	[remembered.PlayerBirthday] = 'yourBirthday',
	[remembered.ChildBirthday] = 'childsBirthday',
}

function main()
	local spouse, you = play.CastTarget()
	chat.Greet(spouse, you)
	spouse.Feels 'HEART'
	family.OwnWords(spouse, OCCASIONS[EventManager.RunningEvent])
	play.Curtain()
	GameInfo.SetFlagOnDayFinish(CONGRATULATED, false)
	GameInfo.AfterDailyTalk(Target)
end
