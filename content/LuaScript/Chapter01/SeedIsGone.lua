-- The seed has gone anywhere but into the ground. Toni replaces it twice, and then gives up on the lesson.
local play, story = require 'Play', require 'Story'
local Toni = play.Cast 'Toni'

local TIMES, SOWN = 2, 6

function main()
	local replaced = GameInfo.GetEventFlagInt(story.SeedReplaced)
	play.Portraits { FrontRight = Toni }
	if replaced < TIMES then
		Toni.Surprise { 'No seed left? Here, these were never collected. They go in the ground, mostly.',
			'Keine Samen mehr? Hier, die hat nie jemand abgeholt. Meistens kommen sie in die Erde.', does = 'GiveItem' }
	else
		Toni.Amazed { 'Let’s call that sown. It’s certainly scattered.', 'Sagen wir, das ist gesät. Verstreut ist es jedenfalls.', feels = 'SWEAT' }
	end
	play.Curtain()
	GameInfo.SetEventFlag(story.SeedReplaced, replaced + 1)
	if replaced < TIMES then play.Give('Seed_Tnp_01', SOWN) else GameInfo.SetEventFlag(story.SeedsPlanted, SOWN) end
end
