-- The pudding is provided for, and Ladle Night goes into the calendar.
local play, chat, beat, story = require 'Play', require 'Chat', require 'Beat', require 'Story'

local DAYS = 3

function main()
	local Pell, You = play.CastTarget()
	if not beat.HandIn() then return end
	chat.Greet(Pell, You)
	Pell.Smile { 'Ten, and five. The pudding is quorate.',
		'Zehn und fünf. Der Pudding ist beschlussfähig.', does = 'Nod' }
	Pell.Proud { 'Ladle Night is {color Accent}in three days, on the square, from six{color_end}. If you are held up, we shall come every evening until you aren’t.',
		'Die Kellennacht ist {color Accent}in drei Tagen, ab sechs auf dem Dorfplatz{color_end}. Bist du verhindert, kommen wir jeden Abend wieder.', does = 'TalkC' }
	beat.Curtain(function()
		GameInfo.SetHarvestDay(DAYS)
		GameInfo.RegisterFixedWeather(DAYS, WeatherId.Sunny)
		story.Set(story.DaysToLadleNight)
	end)
end
