-- The seed has gone anywhere but into the ground. Toni replaces it twice, and then gives up on the lesson.
local play, story = require 'Play', require 'Story'
local Toni = play.Cast 'Toni'

local TIMES, SOWN = 2, 6

function main()
	local replaced = GameInfo.GetEventFlagInt(story.SeedReplaced)
	play.Portraits { FrontLeft = Toni }
	if replaced < TIMES then
		Toni.Surprise { 'No seed left? Here, these were never collected. They go in the ground, mostly.',
			'Keine Samen mehr? Hier, die hat nie jemand abgeholt. Meistens kommen sie in die Erde.', does = 'GiveItem' }
	else
		Toni.Amazed { 'Let’s call that sown. It’s certainly scattered. And it’s bound to rain some day.',
			'Sagen wir, das ist gesät. Verstreut ist es jedenfalls. Und regnen wird’s auch mal.', feels = 'SWEAT' }
	end
	play.Curtain()
	GameInfo.SetEventFlag(story.SeedReplaced, replaced + 1)
	if replaced < TIMES then return play.Give('Seed_Tnp_01', SOWN) end
	story.Set(story.Sown)
	GameInfo.SetEventFlag(story.Waterings, SOWN)
	play.TaskDone 'Que_Ch01_02'
end
