-- The spouse has remembered what day it is.
local play, chat, family = require 'Play', require 'Chat', require 'Family'
local CONGRATULATED = 782
local OCCASIONS = { [5] = 'anniversary', [6] = 'yourBirthday', [7] = 'childsBirthday' } -- by the last digit of the event

function main()
	local spouse, you = play.CastTarget()
	chat.Greet(spouse, you)
	spouse.Feels 'HEART'
	family.OwnWords(spouse, OCCASIONS[EventManager.RunningEvent % 10])
	play.Curtain()
	GameInfo.SetFlagOnDayFinish(CONGRATULATED, false)
	GameInfo.AfterDailyTalk(Target)
end
