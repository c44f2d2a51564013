-- What the player's child does before it has grown: it lies, sits or stands, and crawls or toddles. It takes its age:
-- 1 for the baby, which only lies, and 2 for the toddler.
local isBaby = (... or { 2 })[1] == 1
local Pose = Include('animations/people/Body').Pose
local Actions = Include 'animations/people/Actions'
local Clip, Loop = Actions.Clip, Actions.Loop
Include 'animations/people/Moving'
Include 'animations/people/Gestures'

-- On its back. `kick` goes from -1 to 1, `arms` are {forward, out, elbow}.
local function Lying(kick, arms, turn, knees)
	local height = knees or 0.3
	return Pose { hips = {0, -0.44, 0}, tilt = {-90, 0, 0}, spine = {14, 0, 0}, head = {16, turn, 0},
		armL = {arms[1] + 25 * kick, arms[2], arms[3]}, armR = {arms[1] - 25 * kick, arms[2], arms[3]},
		footL = {0.15, 0.38, height + 0.1 * kick, -70}, footR = {0.15, 0.38, height - 0.1 * kick, -70} }
end

local function Sitting(side, arms, nod)
	return Pose { hips = {0, -0.47, 0}, spine = {6, 0, 4 * side}, head = {nod or -8, 12 * side, 0}, armL = arms, armR = arms,
		footL = {0.2, 0.48, 0.02 + 0.02 * side, -70}, footR = {0.2, 0.48, 0.02 - 0.02 * side, -70} }
end

local function Crawling(side)
	return Pose {
		hips = {0, -0.27, -0.15}, tilt = {72, 0, 5 * side}, head = {-66, 0, 0}, handL = {-0.19, 0.1, 0.24 + 0.1 * side},
		handR = {0.19, 0.1, 0.24 - 0.1 * side}, footL = {0.11, -0.45 - 0.1 * side, 0.04, 100},
		footR = {0.11, -0.45 + 0.1 * side, 0.04, 100},
	}
end

local WAVING, AT_EASE, FISTS, AT_MOUTH, FLUNG = {50, 40, 50}, {30, 24, 30}, {85, 22, 115}, {70, 6, 100}, {20, 75, 70}

-- A baby does no more when it sleeps than close its eyes.
if isBaby then
	Loop('wait_lying', 2.8, Lying(0.25, AT_EASE, 10), Lying(-0.25, AT_EASE, -4))
else
	Loop('wait_lying', 1.4, Lying(1, WAVING, 10), Lying(-1, WAVING, -10))
end
Loop('wait_sitting', 3, Sitting(1, AT_EASE), Sitting(-1, AT_EASE))
Loop('walk_crawling', 0.5, Crawling(1), Crawling(-1))

Actions.Add('Sleeping', { fade = 0.3, Loop('sleep', 3.6, Lying(0, FLUNG, 28, 0.12), Lying(0.08, FLUNG, 31, 0.12)) })
Actions.Add('Carry', { isBaby and 'wait_lying' or 'wait_sitting' })

local sobbing = Loop('cry_sitting', 0.5, Sitting(1, FISTS, -22), Sitting(-1, FISTS, -14))
local wailing = isBaby and Loop('cry_lying', 0.45, Lying(1.3, FISTS, 18), Lying(-1.3, FISTS, -18)) or sobbing
Actions.Add('ChildCry', { { by = 'CryType', {0, wailing}, {1, sobbing} } })

local function Drinking(gulp) return isBaby and Lying(gulp * 0.2, AT_MOUTH, 0) or Sitting(gulp * 0.3, AT_MOUTH, -18) end
Actions.Add('GetMilk', {
	Clip('drink', { 0, Drinking(0), 0.5, Drinking(1), 1, Drinking(-1), 1.5, Drinking(1), 2, Drinking(0) }),
})

local standing, wobbling = Pose { armL = AT_EASE, armR = AT_EASE }, Pose { tilt = {-14, 0, 8}, armL = FLUNG, armR = FLUNG }
Actions.Add('Sit', { Clip('sit_down', { 0, standing, 0.5, Sitting(0, AT_EASE), 0.9, Sitting(0, AT_EASE) }) })
Actions.Add('Slip', {
	Clip('slip', { 0, standing, 0.3, wobbling, 0.55, 'hit', Sitting(0, FLUNG, 14), 1.3, Sitting(0, AT_EASE) }),
})

Numbers { WaitType = isBaby and 0 or 2, MoveType = 1, CryType = 0 }
Actions.Layers {
	wait = Blend 'WaitType' { {0, 'wait_lying'}, {1, 'wait_sitting'}, {2, 'wait'} },
	move = Blend 'MoveType' { {0, 'walk_crawling'}, {1, Blend 'BlendTime' { {0, 'walk'}, {1, 'run'} }} },
}
