-- The feed machine rattles while it works. To shoot it takes a deep breath, and fires its horns in turn. There is hay in
-- its hopper while it makes or holds feed.
local Turning = Include 'animations/machines/Turning'
local function Boiler(wide, high, tilt) return { Boiler = { scale = {wide, high, wide}, turn = {0, 0, tilt or 0} } } end

local work = { length = 1.2, loop = true, Call(0.1) { 'Puff' }, Call(0.7) { 'Puff' } }
for step = 0, 7 do table.insert(work, At(step * 0.15) (step % 2 == 0 and Boiler(1.01, 0.985, -1) or Boiler(0.99, 1.02, 1))) end

local shoot = { length = 1.2, loop = true }
for horn = 1, 3 do
	local time = horn * 0.4 - 0.25
	local function Horn(wide, long) return { ['Horn' .. horn] = { scale = {wide, long, wide} } } end
	for _, key in ipairs {
		Call(time) { 'ShootEffect', tostring(horn - 1) },
		At(time - 0.1) (Horn(1, 1)), At(time) (Horn(1.35, 0.75)), At(time + 0.2) (Horn(1, 1)),
		At(time - 0.05) (Boiler(1.06, 0.92)), At(time + 0.1) (Boiler(0.97, 1.05)),
	} do
		table.insert(shoot, key)
	end
end

Clip 'rest' { length = 1, At(0) (Boiler(1, 1)) }
Clip 'work' (Turning('Wheel', work))
Clip 'breathe' { length = 0.5, At(0) (Boiler(1, 1)), At(0.5) (Boiler(1.1, 0.88)) }
Clip 'shoot' (Turning('Wheel', shoot))
Clip 'sigh' {
	length = 0.7, At(0) (Boiler(0.96, 1.06)), At(0.3) (Boiler(1.03, 0.96)), At(0.7) (Boiler(1, 1)),
	Call(0.1) { 'Puff' },
	Call(0.2) { 'Puff' },
}
Clip 'empty' { length = 1, At(0) { Filling = { scale = {0.3, 0.01, 0.3} } } }
Clip 'full' { length = 1, At(0) { Filling = { scale = {1, 1, 1} } } }

Switches { Work = false, HasFeed = false }
Triggers { 'Shoot', 'Loop', 'Out', 'Finish' }

Layer 'Machine' {
	State 'Wait' { clip = 'rest', To 'Work' { when = 'Work', fade = 0.2 } },
	State 'Work' { clip = 'work', To 'Wait' { when = 'not Work', fade = 0.3 } },
	State 'Start' { clip = 'breathe', To 'Loop' { when = 'Loop', exit = 1 } },
	State 'Loop' { clip = 'shoot', To 'End' { when = 'Out', fade = 0.1 } },
	State 'End' { clip = 'sigh', To 'Wait' { when = 'Finish', exit = 1 } },
	Any { To 'Start' { when = 'Shoot', fade = 0.1 } },
}
Layer 'Hopper' { parts = { 'Filling' },
	State 'Empty' { clip = 'empty', To 'Full' { when = 'Work', fade = 0.5 }, To 'Full' { when = 'HasFeed', fade = 0.5 } },
	State 'Full' { clip = 'full', To 'Empty' { when = { 'not Work', 'not HasFeed' }, fade = 0.5 } },
}
