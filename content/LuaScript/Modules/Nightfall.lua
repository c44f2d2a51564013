-- For a scene that is played after dark: whoever comes early may wait there, or come again.
local play = require 'Play'
local NIGHT = 20

-- Asks the question by day. False when the player goes on, and the script has to end. Otherwise the screen is black
-- and it is night.
return function(question)
	local isEarly = GameInfo.GetCurrentTime().Hour < NIGHT
	question.cancel = true
	if isEarly and play.Ask(question,
			{ 'Wait for nightfall', 'Auf die Nacht warten' },
			{ 'Come back later', 'Später wiederkommen' }) == 2 then
		play.Curtain()
		return false
	end
	play.FadeOut()
	if isEarly then EnvironmentCS.SetClock(NIGHT + 1, 0) end
	return true
end
