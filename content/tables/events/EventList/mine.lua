-- The mine, whose events the game's own executors run, and the hot spring beside it.
local e = require 'shared/Events'

local MINE_IS_OPEN, BATH_IS_OPEN, DISMOUNTS = 341, 354, 2

Row 'EnterMine' (e.Entering { when = { e.On(MINE_IS_OPEN) } })
Row 'EnterMine_Touch' (e.Touch { name = 'ACTION_ENTER', when = { e.On(MINE_IS_OPEN) }, ride = DISMOUNTS })
Row 'ExitMine' (e.Touch { name = 'MINE_CLIMB_OUT', hide_ui = 0 })
Row 'MineGoDown' (e.Touch { name = 'MINE_CLIMB_DOWN', hide_ui = 0 })
Row 'MineOnHole' (e.Called { hide_ui = 0 })
Row 'HitFallStone' (e.Called { hide_ui = 0 })

local function Work(key, name, invocation)
	Row(key) {
		name = name, invocation_type = invocation,
		condition = { e.Is 'MineCrushFloor', e.Is('HPEnoughTool', ItemCategory.Hammer) },
	}
end
Work('MineCrashFloor', 'MINE_DIG', 'TouchDown')
Work('MineCrashFloor_Touch', 'MINE_DIG', 'TouchApproach')
Work('MineCrashObject', 'WORK_CrushStone', 'TouchDown')
Work('MineCrashObject_Touch', 'WORK_CrushStone', 'TouchApproach')

Row 'HotSping' (e.Entering { 'Daily/Bath', when = { e.On(BATH_IS_OPEN) } })
Row 'HotSpring_Touch' (e.Touch { 'Daily/Bath', name = 'BATH_STEPS', ride = DISMOUNTS })
