-- What animals do, on four legs or on two: a bird's wings are its arms. It takes the key of a family in Gaits.lua.
local family = (... or { 'Cow' })[1]
local gait = Include('tables/shared/Gaits')[family]
local Actions = Include 'animations/people/Actions'
local Clip, Loop = Actions.Clip, Actions.Loop

local legs = gait.legs
local isBird = gait.isBird

-- rise: of the body, in lengths of a leg. front, hind: how far each {left, right} leg swings forward. wings: how far out.
local function Pose(p)
	local front, hind, wings = p.front or {0, 0}, p.hind or {0, 0}, p.wings or 0
	return {
		Spine = { move = {0, (p.rise or 0) * legs, 0}, turn = p.body or {0, 0, 0} },
		Neck = p.neck or {0, 0, 0}, Head = p.head or {0, 0, 0}, Tail = p.tail or {0, 0, 0},
		L_Arm = isBird and {0, 0, -wings} or {-front[1], 0, 0}, R_Arm = isBird and {0, 0, wings} or {-front[2], 0, 0},
		L_Leg = {-hind[1], 0, 0}, R_Leg = {-hind[2], 0, 0},
	}
end

Loop('wait', 4.4, Pose { head = {0, -14, 3}, tail = {0, 16, 0} },
	Pose { rise = -0.02, head = {4, -12, 0}, tail = {0, -16, 0} }, Pose { head = {-4, 16, -4}, tail = {0, 14, 0} },
	Pose { rise = -0.02, neck = {6, 0, 0}, head = {3, 10, 0}, tail = {0, -14, 0} })

-- A round of steps in which the legs swing so far, and are on the ground for that share of it.
local function Gait(name, speed, swing, ground, pose)
	local length = math.max(0.24, 2 * legs * math.sin(math.rad(swing)) / ground / speed)
	local function Swing(phase)
		phase = phase % 1
		if phase < ground then return swing * (1 - 2 * phase / ground) end
		return -swing * math.cos(math.pi * (phase - ground) / (1 - ground))
	end
	local clip = { length = length, loop = true }
	for i, foot in ipairs { 'LeftHandSE', 'RightToeSE', 'RightHandSE', 'LeftToeSE' } do
		clip[i] = Call((i - 0.9) / 4 * length) { foot }
	end
	for step = 0, 11 do
		clip[#clip + 1], clip[#clip + 2] = step / 12 * length,
			Pose(pose(step / 12, Swing, math.sin(step / 6 * math.pi), math.cos(step / 3 * math.pi)))
	end
	Clip(name, clip)
end

local function Flying(_, _, beat)
	return { wings = 75 + 55 * beat, body = {20, 0, 0}, head = {-18, 0, 0}, hind = {-50, -50} }
end

Gait('walk', gait.walk, 26, 0.5,
	gait.flies and Flying or function(t, Swing, side, bob)
		return {
			front = {Swing(t), Swing(t + 0.5)}, hind = {Swing(t + 0.5), Swing(t)}, rise = -0.05 - 0.05 * bob,
			body = {0, 0, (isBird and 7 or 2) * side}, neck = {(isBird and 14 or 4) * bob, 0, 0},
			tail = {0, 14 * side, 0},
		}
	end)
Gait('run', gait.run, 42, 0.3,
	gait.flies and Flying or function(t, Swing, rock, bob)
		if isBird then
			return { hind = {Swing(t + 0.5), Swing(t)}, rise = 0.1 * bob, body = {16, 0, 0}, wings = 45 + 35 * bob }
		end
		return {
			front = {Swing(t), Swing(t - 0.1)}, hind = {Swing(t - 0.5), Swing(t - 0.6)}, rise = -0.02 - 0.07 * bob,
			body = {6 * rock, 0, 0}, neck = {8 - 7 * rock, 0, 0}, tail = {30, 0, 0},
		}
	end)

local function Grazing(bite)
	return Pose {
		body = {isBird and 24 + 22 * bite or 7, 0, 0}, neck = {52 + 8 * bite, 0, 0}, head = {-14 + 8 * bite, 0, 0},
		front = {7, 7},
		hind = {isBird and 24 + 22 * bite or 7, isBird and 24 + 22 * bite or 7},
	}
end
local function Asleep(breath)
	return Pose {
		rise = -0.74 + 0.02 * breath, front = {84, 84}, hind = {84, 84}, neck = {28, 16, 0},
		head = {-4 - 2 * breath, 14, 10}, tail = {0, 50, 0},
	}
end
local function Pleased(side)
	return Pose {
		rise = -0.05, body = {0, 0, 3 * side}, neck = {-8, 0, 0}, head = {-10, 8 * side, 14 * side},
		tail = {20, 40 * side, 0}, wings = 20 + 20 * side,
	}
end
local function Carried(side)
	return Pose {
		rise = -0.7, body = {-12, 0, 0}, front = {30 + 8 * side, 30 - 8 * side}, hind = {36, 36},
		head = {8, 14 * side, 0},
	}
end

local sleep = Loop('sleep', 4, Asleep(0), Asleep(1))
local carried = Loop('carried', 2.2, Carried(1), Carried(-1))
Actions.Add('Eat', { fade = 0.5, Loop('eat', isBird and 0.45 or 1.1, Grazing(0), Grazing(1)) })
Actions.Add('Sleep', { fade = 0.9, sleep })
Actions.Add('SleepNoBlend', { fade = 0, sleep })
Actions.Add('Stroked', {
	Clip('stroked', { 0, Pose {}, 0.3, Pleased(1), 0.6, Pleased(-1), 0.9, Pleased(1), 1.2, Pleased(-1), 1.5, Pose {} }),
})
Actions.Add('Carry', {
	Clip('carry', { 0, Pose {}, 0.5, Carried(1) }),
	CarryLoop = carried,
	CarryEnd = Clip('carry_end', { 0, Carried(1), 0.5, Pose {} }),
})

-- A few mouthfuls, or a good sniff.
local nibble, bites = { 0, Pose {} }, isBird and 12 or 8
for i = 0, bites do table.move({ 0.6 + i * 3.2 / bites, Grazing(i % 2) }, 1, 2, #nibble + 1, nibble) end
table.move({ 4.5, Pose {} }, 1, 2, #nibble + 1, nibble)
Actions.Add('NodOne', { Clip('nibble', nibble) })

-- Each kind has a habit: it swings so often between the poses for 1 and -1, so many seconds a swing.
local habits = {
	Lick = { 5, 0.45, function(side)
		return { body = {0, 0, 3}, neck = {18, 52, 0}, head = {6 + 9 * side, 38, 12}, tail = {20, 50 * side, 0} }
	end },
	Shake = { 9, 0.11, function(side)
		return { body = {0, 0, 11 * side}, neck = {12, 0, 0}, head = {0, 0, -24 * side}, tail = {20, 40 * side, 0} }
	end },
	Skip = { 7, 0.19, function(side)
		return {
			rise = 0.3 + 0.38 * side, body = {-9 * side, 0, 0}, front = {18 * side, 18 * side},
			hind = {-18 * side, -18 * side}, tail = {35, 0, 0},
		}
	end },
	Flap = { 11, 0.1, function(side)
		return { rise = 0.12, body = {-22, 0, 0}, head = {14, 0, 0}, hind = {-22, -22}, wings = 70 + 45 * side }
	end },
	Paw = { 6, 0.3, function(side)
		return { front = {22 + 26 * side, 0}, neck = {16 - 12 * side, 0, 0}, head = {10, 0, 0}, tail = {15, 25 * side, 0} }
	end },
	Bow = { 12, 0.14, function(side)
		return {
			rise = -0.22, body = {22, 0, 0}, front = {78, 78}, hind = {22, 22}, neck = {-26, 0, 0}, head = {-8, 0, 12},
			tail = {40, 45 * side, 0},
		}
	end },
	Wash = { 8, 0.3, function(side)
		return {
			rise = -0.3, body = {-24, 0, 0}, front = {75 + 14 * side, -24}, hind = {50, 50}, neck = {30, 0, 0},
			head = {16 + 8 * side, -14, 10 * side}, tail = {0, 45, 0},
		}
	end },
}
local habitOf = {
	Cow = 'Lick', Caf = 'Skip', Lam = 'Skip', Sep = 'Shake', Ser = 'Shake', Hrs = 'Paw', Unc = 'Paw', Dog = 'Bow',
	Cgi = 'Bow', Cat = 'Wash', Bct = 'Wash',
}
local swings, seconds, Habit = table.unpack(habits[isBird and 'Flap' or habitOf[family]])
local habit = { 0, Pose {} }
for i = 0, swings do table.move({ 0.45 + i * seconds, Pose(Habit(i % 2 * 2 - 1)) }, 1, 2, #habit + 1, habit) end
table.move({ 0.95 + swings * seconds, Pose {} }, 1, 2, #habit + 1, habit)
Actions.Add('Idol', { Clip('habit', habit) })

-- The second layer is the face: the eyes close in sleep and in bliss.
local shut = Clip('eyes_shut', { late = {}, 1, { Eyes = { scale = {1, 0.15, 1} } } })
Actions.AddAbove('Sleep_F', { shut, also = { 'Stroked_F' } })

Actions.Layers {
	wait = 'wait',
	move = Blend 'BlendTime' { {0, 'walk'}, {1, 'run'} },
	above = { 'Eyes' }, aboveEnds = { 'Finish_F', 'Eat_F', 'Carry_F' },
}
