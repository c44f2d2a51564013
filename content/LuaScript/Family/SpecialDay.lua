-- The spouse has remembered what day it is.
local play, chat, family = require 'Play', require 'Chat', require 'Family'
local CONGRATULATED = 782
local OCCASIONS = {
	[EventId.dear_01chf_fml06] = 'anniversary',
	[EventId.dear_01chf_fml07] = 'yourBirthday',
	[EventId.dear_01chf_fml08] = 'childsBirthday',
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
