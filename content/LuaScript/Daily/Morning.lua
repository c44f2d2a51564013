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

-- What the child went without yesterday, it has asked for all night.
local function TellOfNight()
	if not Child.CheckNightCry() then return end
	Child.AfterNightCry()
	play.Tell { '{ch_name} had a great deal to say last night. Nobody slept through it.',
		'{ch_name} hatte heute Nacht viel mitzuteilen. Geschlafen hat dabei niemand.' }
	play.CloseWindow()
end

-- Once the story is told, starlight falls on the evenings of the 8th and the 22nd. It is fixed before the forecast sees it.
local function ExpectRefund()
	local days = (8 - GameInfo.GetCurrentDate().Day - 1) % 14
	if story.Has(story.IsTold) and days <= 4 then GameInfo.RegisterFixedWeather(days, WeatherId.Starbloom) end
end

function main()
	play.Cast()
	local hadCollapsed = EnvironmentCS.IsBreakDown
	EnvironmentCS.SetBreakDown(false)
	EndFirstDay()
	ExpectRefund()
	story.Set(story.NewMorning)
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
	TellOfNight()
	TellOfStorm()
	require('Beat').TellOfFullBottle()
	if story.Has(FlagId.Flag_52) then play.Tip 'Home_018' end
	if hadCollapsed then play.Tip 'Else_009' end
	require('Lessons').Teach()
end
