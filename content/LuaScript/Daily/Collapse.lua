-- Worn out: the day ends where the player has fallen.
local wait = require 'Wait'

function main()
	Sound.PlaySe(SoundId.ME_004)
	wait.Seconds(2)
	EnvironmentCS.SetBreakDown(true)
	EnvironmentCS.FinishToday()
	wait.For(function() return EnvironmentCS.IsOnDayFinishTaskEnd end)
end
