-- Standing and going about. A clip's feet keep to the ground at the speed that it names.
local Body = Include 'animations/people/Body'

-- Breathing, with the weight on one leg and then on the other.
Clip 'wait' { length = 5, loop = true,
	At(0)   (Body.Pose { hips = {0.012, -0.016, 0}, tilt = {0, 0, 1.5}, spine = {0, 0, -2}, head = {2, -3, 0}, footL = {0.11, 0.03, 0, 0, 16} }),
	At(1.2) (Body.Pose { hips = {0.014, -0.010, 0}, tilt = {0, 0, 1.5}, spine = {-2, 0, -2}, head = {0, -4, 1}, armL = {5, 12, 16}, armR = {5, 12, 16}, footL = {0.11, 0.03, 0, 0, 16} }),
	At(2.5) (Body.Pose { hips = {0.010, -0.016, 0}, tilt = {0, 0, 1}, spine = {0, 1, -1.5}, head = {2, 5, 0}, footL = {0.11, 0.03, 0, 0, 16} }),
	At(3.7) (Body.Pose { hips = {0.012, -0.010, 0}, tilt = {0, 0, 1.5}, spine = {-2, 1, -2}, head = {0, 6, -1}, armL = {5, 12, 16}, armR = {5, 12, 16}, footL = {0.11, 0.03, 0, 0, 16} }),
}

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
	local speed = -2 * gait.stride * (1 - gait.ground) / gait.ground
	local z = (2 * t ^ 3 - 3 * t ^ 2 + 1) * -gait.stride + (t ^ 3 - 2 * t ^ 2 + t) * speed
		+ (3 * t ^ 2 - 2 * t ^ 3) * gait.stride + (t ^ 3 - t ^ 2) * speed
	local height = gait.push * (1 - t) ^ 2 + gait.lift * math.sin(math.pi * t ^ 0.8)
	return { gait.width, z, height, Mix(gait.roll, -16, t ^ 0.8), 4 }
end

-- A round of two steps.
local function Gait(name, gait)
	local steps = 16
	local clip = { length = gait.length, loop = true, late = { Head = 0.05, ['LowerArm.L'] = 0.05, ['LowerArm.R'] = 0.05 },
		Call(0.02 * gait.length) { 'RightFootStepSE' }, Call(0.52 * gait.length) { 'LeftFootStepSE' } }
	for step = 0, steps - 1 do
		local phase = step / steps
		local swing = math.cos(2 * math.pi * phase)                          -- 1: the right foot is ahead
		local bounce = math.cos(4 * math.pi * (phase - gait.sink))           -- 1: lowest, on landing
		local side = math.sin(2 * math.pi * phase)                           -- 1: the weight is on the right foot
		clip[#clip + 1] = At(phase * gait.length) (Body.Pose {
			hips = {0.018 * side * gait.sway, gait.height - gait.bounce * bounce, 0},
			tilt = {gait.lean * 0.3, -7 * swing * gait.twist, 3 * side * gait.sway},
			spine = {gait.lean * 0.7 + 2 * bounce, 12 * swing * gait.twist, -4 * side * gait.sway},
			head = {-gait.lean * 0.7 - 2 * bounce, -5 * swing * gait.twist, 1.5 * side * gait.sway},
			armR = {gait.arms[1] - gait.arms[2] * swing, gait.arms[3], gait.arms[4] - gait.arms[5] * swing},
			armL = {gait.arms[1] + gait.arms[2] * swing, gait.arms[3], gait.arms[4] + gait.arms[5] * swing},
			footR = Foot(phase, gait), footL = Foot(phase + 0.5, gait),
		})
	end
	Clip (name) (clip)
end

-- 1.2 metres a second
Gait('walk', { length = 0.64, ground = 0.54, stride = 0.2, width = 0.07, lift = 0.05, push = 0.055, roll = 38,
	height = -0.045, bounce = 0.014, sink = 0.08, lean = 4, sway = 1, twist = 1, arms = {2, 30, 10, 22, 12} })
-- 3 metres a second
Gait('run', { length = 0.46, ground = 0.36, stride = 0.25, width = 0.05, lift = 0.13, push = 0.09, roll = 55,
	height = -0.05, bounce = 0.032, sink = 0.16, lean = 13, sway = 0.7, twist = 1.6, arms = {8, 42, 12, 78, 14} })
-- 5 metres a second
Gait('dash', { length = 0.38, ground = 0.3, stride = 0.285, width = 0.045, lift = 0.17, push = 0.11, roll = 65,
	height = -0.06, bounce = 0.036, sink = 0.15, lean = 24, sway = 0.5, twist = 2, arms = {10, 58, 14, 88, 12} })
