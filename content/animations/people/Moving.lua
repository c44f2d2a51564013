-- Standing and going about. A clip's feet keep to the ground at the speed that it names.
local Body = Include 'animations/people/Body'
local Actions = Include 'animations/people/Actions'
local Pose, Gesture = Body.Pose, Body.Gesture

-- Breathing, with the weight on one leg, and looking about.
local function AtEase(breath, look)
	return Pose {
		hips = {0.012, -0.016 + 0.006 * breath, 0}, tilt = {0, 0, 1.5}, spine = {-2 * breath, look / 6, -2},
		head = {-2 - 2 * breath, look, -look / 5}, armL = {4, 11 + 3 * breath, 15}, armR = {4, 11 + 3 * breath, 15},
		footL = {0.11, 0.03, 0, 0, 16},
	}
end
Actions.Loop('wait', 5, AtEase(0, -3), AtEase(1, -4), AtEase(0, 5), AtEase(1, 6))

local function Panting(breath)
	return Pose {
		hips = {0, -0.05 + 0.012 * breath, -0.02}, spine = {20 - 5 * breath, 0, 0}, head = {4 - 6 * breath, 0, 5},
		armL = {20, 8, 6}, armR = {20, 8, 6},
	}
end
Actions.Loop('wait_tired', 1.3, Panting(0), Panting(1))

local function Shivering(side)
	return Gesture {
		hips = {0.004 * side, -0.035, 0}, spine = {8, 2 * side, 0}, head = {6, 0, 0}, both = {-0.04, 0.9, 0.17},
		footL = {0.075}, footR = {0.075},
	}
end
Actions.Loop('wait_cold', 0.18, Shivering(1), Shivering(-1))

local function Hunched(gust)
	return Pose {
		hips = {0, -0.04, -0.01}, spine = {12 + 3 * gust, 0, 0}, head = {6, 0, 0}, hair = {20 * gust, 0, 0},
		armL = {100, -6, 75, 40}, footL = {0.11, 0.08}, footR = {0.11, -0.07},
	}
end
Actions.Loop('wait_storm', 1.6, Hunched(0), Hunched(1))

local function Crouching(look)
	return Pose {
		hips = {0, -0.13, -0.04}, spine = {22, 0, 0}, head = {-18, look, 0}, armL = {20, 20, 70}, armR = {20, 20, 70},
		footL = {0.12, 0.06},
	}
end
Actions.Loop('wait_sneak', 3, Crouching(-8), Crouching(8))

local function Mix(a, b, t) return a + (b - a) * t end

-- Where a foot is in its round: on the ground it goes back as fast as the person goes ahead, then swings forward.
local function Foot(phase, gait)
	phase = phase % 1
	if phase < gait.ground then
		local t = phase / gait.ground
		local heel = math.max(0, (t - 0.6) / 0.4) ^ 1.5
		local toes = math.max(0, 1 - t / 0.25)
		return { gait.width, gait.stride * (1 - 2 * t), gait.push * heel, gait.roll * heel - 16 * toes, 4 }
	end
	local t = (phase - gait.ground) / (1 - gait.ground)
	local speed = -2 * gait.stride * math.min(1.8, (1 - gait.ground) / gait.ground)
	local z = (2 * t ^ 3 - 3 * t ^ 2 + 1) * -gait.stride + (t ^ 3 - 2 * t ^ 2 + t) * speed
		+ (3 * t ^ 2 - 2 * t ^ 3) * gait.stride + (t ^ 3 - t ^ 2) * speed
	local height = gait.push * (1 - t) ^ 2 + gait.lift * math.sin(math.pi * t ^ 0.8)
	return { gait.width, z, height, Mix(gait.roll, -16, t ^ 0.8), 4 }
end

-- A round of two steps. `change` may alter each pose, and `make` says what kind of pose it is.
function Body.Gait(name, gait, change, make)
	local steps = gait.ground < 0.3 and 24 or 16
	local clip = { length = gait.length, loop = true, late = { Head = 0.05, Hair = 0.08 },
		Call(0.02 * gait.length) { 'RightFootStepSE' }, Call(0.52 * gait.length) { 'LeftFootStepSE' } }
	for step = 0, steps - 1 do
		local phase = step / steps
		local round = gait.backwards and -phase or phase
		local swing = math.cos(2 * math.pi * round)                -- 1: the right foot is ahead
		local bounce = math.cos(4 * math.pi * (phase - gait.sink)) -- 1: lowest, on landing
		local side = math.sin(2 * math.pi * round)                 -- 1: the weight is on the right foot
		local pose = {
			hips = {0.018 * side * gait.sway, gait.height - gait.bounce * bounce, 0},
			tilt = {gait.lean * 0.3, -7 * swing * gait.twist, 3 * side * gait.sway},
			spine = {gait.lean * 0.7 + 2 * bounce, 12 * swing * gait.twist, -4 * side * gait.sway},
			head = {-gait.lean * 0.8 - 2 * bounce - 2, -5 * swing * gait.twist, 1.5 * side * gait.sway},
			hair = {gait.lean * 1.2 - 400 * gait.bounce * bounce, 0, 12 * side},
			armR = {gait.arms[1] - gait.arms[2] * swing, gait.arms[3], gait.arms[4] - gait.arms[5] * swing},
			armL = {gait.arms[1] + gait.arms[2] * swing, gait.arms[3], gait.arms[4] + gait.arms[5] * swing},
			footR = Foot(round, gait), footL = Foot(round + 0.5, gait),
		}
		if change then change(pose) end
		clip[#clip + 1], clip[#clip + 2] = phase * gait.length, (make or Pose)(pose)
	end
	return Actions.Clip(name, clip)
end

-- 1.2 metres a second
Body.walk = { length = 0.64, ground = 0.54, stride = 0.207, width = 0.07, lift = 0.05, push = 0.055, roll = 38,
	height = -0.045, bounce = 0.014, sink = 0.08, lean = 4, sway = 1, twist = 1, arms = {2, 30, 12, 22, 12} }
Body.backWalk = setmetatable({ backwards = true, lean = -2 }, { __index = Body.walk })
-- 4.5 metres a second
local run = { length = 0.46, ground = 0.25, stride = 0.259, width = 0.055, lift = 0.15, push = 0.1, roll = 58,
	height = -0.045, bounce = 0.036, sink = 0.13, lean = 15, sway = 0.7, twist = 1.6, arms = {8, 48, 16, 78, 14} }
-- 6.5 metres a second
local dash = { length = 0.4, ground = 0.21, stride = 0.273, width = 0.05, lift = 0.19, push = 0.11, roll = 65,
	height = -0.055, bounce = 0.038, sink = 0.11, lean = 25, sway = 0.5, twist = 2, arms = {10, 60, 16, 88, 12} }
-- 1 metre a second
local sneak = { length = 0.7, ground = 0.6, stride = 0.21, width = 0.08, lift = 0.1, push = 0.04, roll = 30,
	height = -0.13, bounce = 0.012, sink = 0.1, lean = 22, sway = 1, twist = 0.6, arms = {20, 10, 20, 70, 5} }

local function Shielded(pose)
	pose.armL, pose.spine[1] = {100, -6, 75, 40}, pose.spine[1] + 9
end

Body.Gait('walk', Body.walk)
Body.Gait('run', run)
Body.Gait('dash', dash)
Body.Gait('walk_sneak', sneak)
Body.Gait('walk_storm', Body.walk, Shielded)
Body.Gait('run_storm', run, Shielded)
Actions.Add('BackWalk', { Body.Gait('walk_back', Body.backWalk) })

return Body -- with Gait, and the gaits that others build on
