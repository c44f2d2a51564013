-- What people do, and how one movement leads to the next.
Include 'animations/people/Moving'
Include 'animations/people/Working'
Include 'animations/people/Living'

Triggers { 'Wait', 'Loop', 'Exe', 'Out', 'Finish', 'Cancel',
	'Plow', 'Watering', 'CutTree', 'CutTreeStump', 'CrushStoneA', 'CrushStoneB', 'CrushStoneC',
	'GetItem', 'GiveItem', 'Wave', 'SitChair', 'Sleep', 'Sleeping' }
Switches { Move = false }
Numbers { BlendTime = 0 } -- 0 walk, 1 run, 2 dash

local body = {
	State 'Wait' { clip = 'wait', To 'Move' { when = 'Move', fade = 0.12 } },
	State 'Move' { clip = Blend 'BlendTime' { {0, 'walk'}, {1, 'run'}, {2, 'dash'} },
		To 'Wait' { when = 'not Move', fade = 0.16 } },
}
local any = { To 'Wait' { when = 'Wait', fade = 0.2 } }

-- An action that any of the triggers begins. Each of its movements holds its end until the game asks for the
-- next one; 'Finish' and 'Cancel' end it at any time, and so does going away.
local function Action(name, triggers, movements)
	for _, trigger in ipairs(triggers) do
		any[#any + 1] = To (name) { when = trigger, fade = movements.fade or 0.12 }
	end
	for i, movement in ipairs(movements) do
		local state = { clip = movement.clip,
			To 'Wait' { when = 'Finish', fade = 0.22 }, To 'Wait' { when = 'Cancel', fade = 0.22 },
			To 'Move' { when = 'Move', fade = 0.15 } }
		local following = movements[i + 1]
		if following then
			state[#state + 1] = To (name .. following.on) { when = following.on, fade = following.fade or 0 }
		end
		body[#body + 1] = State (name .. (movement.on or '')) (state)
	end
end

Action('Plow', {'Plow'}, { {clip = 'plow_in'}, {on = 'Exe', clip = 'plow_exe'}, {on = 'Out', clip = 'plow_out'} })
Action('Watering', {'Watering'}, { {clip = 'watering_in'}, {on = 'Exe', clip = 'watering_exe'}, {on = 'Out', clip = 'watering_out'} })
Action('CutTree', {'CutTree', 'CutTreeStump'},
	{ {clip = 'cuttree_in'}, {on = 'Loop', clip = 'cuttree_loop'}, {on = 'Out', clip = 'cuttree_out', fade = 0.08} })
Action('CrushStone', {'CrushStoneA', 'CrushStoneB', 'CrushStoneC'},
	{ {clip = 'crushstone_in'}, {on = 'Loop', clip = 'crushstone_loop'}, {on = 'Out', clip = 'crushstone_out', fade = 0.08} })
Action('GetItem', {'GetItem'}, { {clip = 'getitem'} })
Action('GiveItem', {'GiveItem'}, { {clip = 'giveitem'} })
Action('Wave', {'Wave'}, { {clip = 'wave'} })
Action('SitChair', {'SitChair'}, { fade = 0.35, {clip = 'sitchair'} })
Action('Sleep', {'Sleep'}, { {clip = 'sleep_in'}, {on = 'Loop', clip = 'sleep', fade = 0.2} })
Action('Sleeping', {'Sleeping'}, { fade = 0, {clip = 'sleep'} })

body[#body + 1] = Any (any)
Layer 'Body' (body)
