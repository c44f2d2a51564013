-- A fish hovers, swims, nibbles at a bait, and thrashes on the hook.
local function Swimming(name, length, swing)
	Clip (name) { length = length, loop = true, late = { Spine_01 = length / 7, Tail = length / 4 },
		At(0) { Spine_00 = {0, -swing / 3, 0}, Spine_01 = {0, swing / 2, 0}, Tail = {0, swing, 0} },
		At(length / 2) { Spine_00 = {0, swing / 3, 0}, Spine_01 = {0, -swing / 2, 0}, Tail = {0, -swing, 0} } }
end
Swimming('wait', 1.8, 12)
Swimming('swim', 0.6, 26)
Swimming('thrash', 0.24, 44)

-- The float dips halfway through, and the bite follows at the end.
local function Nosing(time, ahead, swing) return At(time) { Spine_00 = { move = {0, 0, ahead} }, Tail = {0, swing, 0} } end
Clip 'eat' {
	length = 1.5,
	Nosing(0, 0, 0),
	Nosing(0.5, -0.14, 20),
	Nosing(0.75, 0.04, -28),
	Nosing(1.15, -0.2, 16),
	Nosing(1.5, -0.1, -10),
}

Triggers { 'Eat', 'Finish' }
Switches { Move = false, Dash = false }

Layer 'Body' {
	State 'Wait' { clip = 'wait', To 'Dash' { when = 'Dash' }, To 'Move' { when = 'Move' } },
	State 'Move' { clip = 'swim', To 'Dash' { when = 'Dash' }, To 'Wait' { when = 'not Move', fade = 0.4 } },
	State 'Dash' { clip = 'thrash', To 'Wait' { when = 'not Dash' } },
	State 'Eat' { clip = 'eat' },
	Any { To 'Eat' { when = 'Eat' }, To 'Wait' { when = 'Finish' } },
}
