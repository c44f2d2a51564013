-- Fishing, along the course that the rod and the float follow too. The clips tell the game when the line is thrown, and
-- when the catch is lifted to the camera and put away.
local Body = Include 'animations/people/Body'
local Actions = Include 'animations/people/Actions'
local Course = Include 'animations/fishing/Course'
local Mark, Clip, Loop = Body.Mark, Actions.Clip, Actions.Loop

-- Both hands on the rod, which is raised by `pitch` degrees and swung to the side by `yaw`; the body
-- leans back for `lean` below 0.
local function Rod(pitch, yaw, lean, crouch, height)
	return Body.Tool { handR = {0.1 + yaw * 0.002, (height or 0.8) - crouch, 0.27 + lean * 0.004, -pitch, yaw - 4},
		spine = {lean, 8 + yaw * 0.4, 0}, head = {8 - lean * 0.7, -8 - yaw * 0.4, 0}, hips = {0, -0.02 - crouch, lean * 0.002},
		footL = {0.12, 0.1 + crouch}, footR = {0.13, -0.08 - crouch * 0.5, 0, 0, 25} }
end

local lowered, ready, waiting = Rod(-10, -20, 8, 0.01, 0.72), Rod(35, 0, 2, 0), Rod(20, 0, 7, 0.01, 0.77)
local back = Body.Tool {
	handR = {0.27, 1.08, 0.14, -125, -15}, spine = {-12, 28, 2}, head = {8, -24, -4}, hips = {0, -0.02, -0.03},
	footL = {0.11, 0.14, 0.01, -6}, footR = {0.12, -0.1, 0, 0, 25},
}

-- The rod stands upright in the right hand, and the left arm carries the fish.
local function Showing(lift, left)
	return Body.Pose {
		handR = {0.36, 0.8, 0.12, -84, 30}, handL = left or {-0.13, 0.7 + lift, 0.3}, spine = {-5, 0, 0},
		head = {-8, 0, 6 * lift / 0.02}, hips = {0, -0.02 + lift / 2, 0}, footL = {0.13, 0.02}, footR = {0.13, -0.02},
	}
end
local function Heaving(pitch, lean, crouch)
	return Body.Pose {
		handR = {0.2, 0.92 - crouch, 0.22, -pitch, 0}, handL = {0.08, 0.8 - crouch, 0.2}, spine = {lean, 10, 0},
		head = {-lean * 0.6, -8, 0}, hips = {0, -0.02 - crouch, -0.04}, footL = {0.12, 0.16},
		footR = {0.13, -0.12, 0, 0, 25},
	}
end

local function Straining(name, yaw)
	return Loop(name, 0.22, Rod(48, yaw, -10, 0.08, 0.86), Rod(42, yaw * 0.9, -4, 0.09, 0.86))
end

local clips = {
	Start = Clip('fishing_start', {
		0, lowered, 0.35, Rod(44, 0, -2, 0),
		0.6, ready, Call(0.05) { 'PlayActionSE', 'SE_049' },
	}),
	Select = Loop('fishing_select', 2.4, ready, Rod(33, 1, 3, 0.008)),
	Cast = Clip('fishing_cast', {
		0, ready, 0.3, back, 0.4, back, 0.55, Rod(8, 0, 20, 0.06, 0.86), 1, waiting, Mark(0.47, 'Throw'),
	}),
	Wait = Loop('fishing_wait', 3, waiting, Rod(22, 1, 5, 0.016, 0.77)),
	Fight = {
		by = 'Fs_HitBlend',
		{-1, Straining('fishing_left', -30)},
		{
			0,
			{
				by = 'Fs_PullUp',
				{0, Loop('fishing_taut', 0.5, Rod(38, 0, 4, 0.05), Rod(35, 0, 6, 0.055))},
				{1, Loop('fishing_reel', 0.7, Rod(40, 0, 4, 0.06), Rod(62, 0, -14, 0.07, 0.9))},
			},
		},
		{1, Straining('fishing_right', 30)},
	},
	Land = Clip('fishing_land', {
		0, Heaving(45, 2, 0.08), 0.2, Heaving(35, 10, 0.12), 0.55, Heaving(95, -20, 0), 0.95, Heaving(90, -12, 0.01),
		1.3, Showing(-0.04), 1.55, Showing(0), Mark(1.3, 'ShowStart'),
	}),
	Show = Loop('fishing_show', 1.3, Showing(0), Showing(0.02)),
	Stow = Clip('fishing_stow', {
		0, Showing(0), 0.3, Showing(0, {-0.25, 0.66, 0}), 0.8, Heaving(40, 2, 0), Mark(0.3, 'ShowEnd'),
	}),
	Failure = Clip('fishing_failure', {
		0, Rod(45, 0, -4, 0.05), 0.15, Rod(80, 0, -22, 0.02, 0.95), 0.6, Rod(24, 0, 20, 0.04, 0.74),
		1.05, Rod(32, 0, 8, 0.01),
	}),
	Out = Clip('fishing_out', { 0, ready, 0.35, lowered }),
}

local states = {}
for _, ways in ipairs(Course.ways) do
	local state = { clips[ways[1]] }
	for _, trigger in ipairs(Course.triggers) do state[trigger] = ways[trigger] and 'Fishing' .. ways[trigger] end
	states['Fishing' .. ways[1]] = state
end
Actions.AddCourse(states, {
	Fishing = 'FishingStart', FishingDrama = 'FishingStart', FishingWait = 'FishingWait', FishingCancel = 'FishingOut',
})
