-- The steps of the hot spring, on the way in or out. A bather's strength comes back by itself.
local play, wait, story = require 'Play', require 'Wait', require 'Story'

local FADE = 0.4 -- seconds

local function Agrees(question)
	UIWindow.OpenYesNo(Message.GetLineLabel(question[1], question[2]), false)
	wait.For(UIWindow.IsClose)
	return UIWindow.GetLastSelectDialogButton() == DialogButton.Yes
end

-- The player changes behind the steam.
local function Change(begin, finish)
	Fade.WhiteFade(FADE, FadeType.Out, false)
	wait.For(Fade.IsFadeFinish)
	begin()
	wait.For(function() return not PlayerManager.IsPlayerLoading end)
	finish()
	wait.Seconds(FADE)
	Fade.WhiteFade(FADE, FadeType.In, false)
	wait.For(Fade.IsFadeFinish)
end

function main()
	if PlayerManager.IsBathing then
		if Agrees { 'Get out and get dressed?', 'Raus und wieder anziehen?' } then
			Change(PlayerManager.ExitHotSpring, PlayerManager.ExitHotSpringPostProcess)
		end
	elseif not story.Has(story.HotSpring) then
		play.Cast()
		play.Tell { '“Shut for airing.” It has had plenty of air by now.',
			'„Wegen Lüftens geschlossen.“ Luft hatte sie inzwischen genug.' }
		play.CloseWindow()
	elseif Agrees { 'Have a soak?', 'Ein Bad nehmen?' } then
		Change(PlayerManager.EnterHotSpring, PlayerManager.EnterHotSpringPostProcess)
	end
end
