-- A fish hovers, swims, and thrashes on the hook.
local function Swimming(name, length, swing)
	Clip (name) { length = length, loop = true, late = { Spine_01 = length / 7, Tail = length / 4 },
		At(0) { Spine_00 = {0, -swing / 3, 0}, Spine_01 = {0, swing / 2, 0}, Tail = {0, swing, 0} },
		At(length / 2) { Spine_00 = {0, swing / 3, 0}, Spine_01 = {0, -swing / 2, 0}, Tail = {0, -swing, 0} } }
end
Swimming('wait', 1.8, 12)
Swimming('swim', 0.6, 26)
Swimming('thrash', 0.24, 44)

Triggers { 'Loop', 'Out', 'Finish' }
Switches { Move = false }

Layer 'Body' {
	State 'Wait' { clip = 'wait', To 'Move' { when = 'Move' } },
	State 'Move' { clip = 'swim', To 'Wait' { when = 'not Move', fade = 0.4 } },
	State 'Thrash' { clip = 'thrash' },
	Any { To 'Thrash' { when = 'Loop' }, To 'Wait' { when = 'Out' }, To 'Wait' { when = 'Finish' } },
}
