-- Every day begins here, in the dark.
local play, wait, story = require 'Play', require 'Wait', require 'Story'
local TellOfStorm = require 'Storm'

-- However the first day has ended, its chapter ends with it.
local function EndFirstDay()
	if story.Chapter() > 1 or not story.Has(story.BeatFlag(1, 4)) then return end
	play.TaskDone 'Que_Ch01_05'
	play.TaskDone 'Que_Ch01_07'
	story.Set(story.BeatFlag(1, 5), story.ChapterFlag(1))
end

function main()
	play.Cast()
	local hadCollapsed = EnvironmentCS.IsBreakDown
	EnvironmentCS.SetBreakDown(false)
	EndFirstDay()
	CharacterCS.ChangeState(CharaLabel.Player, ActionStateId.WakeUp)
	wait.Frame()
	Fade.SetLoadingFadeLock(false)
	Sound.PlaySe(SoundId.ME_001)
	play.FadeIn(0.8)
	wait.For(function() return CharacterCS.IsActionEnd(CharaLabel.Player) end)

	if GameInfo.HasUpdatedSpecialtyItem() then
		GameInfo.OpenSpecialtyDialog()
		wait.For(GameInfo.IsClosedSpecialtyDialog)
		GameInfo.ResetSpecialty()
	end
	require('BarnNews').Tell()
	TellOfStorm()
	if hadCollapsed then play.Tip 'Else_009' end
end
