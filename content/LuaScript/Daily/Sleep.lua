-- The bed: the day ends, and the game can be saved as the next morning.
local play, wait, story = require 'Play', require 'Wait', require 'Story'

local SAVE_AND_SLEEP = DialogButton.No -- the second button

function main()
	-- A night would undo the first day's lesson.
	if story.Has(story.ClockHeld) then
		play.Cast()
		play.Tell { 'The bed looks willing, but Toni would only knock.',
			'Das Bett wäre so weit. Aber Toni würde bloß klopfen.' }
		return play.CloseWindow()
	end

	UIWindow.OpenDialog(CommonDialogId.Sleep)
	wait.For(UIWindow.IsClose)
	local answer = UIWindow.GetLastSelectDialogButton()
	if answer == DialogButton.Cancel then return end

	CharacterCS.OnPlayerSleep()
	CharacterCS.ChangeState(CharaLabel.Player, ActionStateId.Sleep)
	wait.Seconds(1.2)
	if answer == SAVE_AND_SLEEP then
		UIWindow.OpenSaveMenu(true)
		wait.For(UIWindow.IsClosedSaveMenu)
		EnvironmentCS.FinishTodayAfterSaveMenu()
	else
		EnvironmentCS.FinishToday()
	end
	wait.For(function() return EnvironmentCS.IsOnDayFinishTaskEnd end)
end
