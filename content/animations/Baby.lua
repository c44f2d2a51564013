-- What the player's child does before it has grown: it lies, sits or stands, and crawls or toddles.
local Pose = Include('animations/people/Body').Pose
local Actions = Include 'animations/people/Actions'
Include 'animations/people/Moving'
Include 'animations/people/Gestures'
Include 'animations/people/Resting'

local function Kicking(side)
	return Pose { hips = {0, -0.44, 0}, tilt = {-90, 0, 0}, spine = {14, 0, 0}, head = {16, 10 * side, 0}, armL = {50 + 25 * side, 40, 50}, armR = {50 - 25 * side, 40, 50},
		footL = {0.15, 0.38, 0.3 + 0.1 * side, -70}, footR = {0.15, 0.38, 0.3 - 0.1 * side, -70} }
end
Actions.Loop('wait_lying', 1.4, Kicking(1), Kicking(-1))

local function Sitting(side)
	return Pose { hips = {0, -0.47, 0}, spine = {6, 0, 4 * side}, head = {-8, 12 * side, 0}, armL = {30, 24, 30}, armR = {30, 24, 30},
		footL = {0.2, 0.48, 0.02, -70}, footR = {0.2, 0.48, 0.02, -70} }
end
Actions.Loop('wait_sitting', 3, Sitting(1), Sitting(-1))

local function Crawling(side)
	return Pose { hips = {0, -0.27, -0.15}, tilt = {72, 0, 5 * side}, head = {-66, 0, 0}, handL = {-0.19, 0.1, 0.24 + 0.1 * side}, handR = {0.19, 0.1, 0.24 - 0.1 * side},
		footL = {0.11, -0.45 - 0.1 * side, 0.04, 100}, footR = {0.11, -0.45 + 0.1 * side, 0.04, 100} }
end
Actions.Loop('walk_crawling', 0.5, Crawling(1), Crawling(-1))

Numbers { WaitType = 2, MoveType = 1 }
Actions.Layers {
	wait = Blend 'WaitType' { {0, 'wait_lying'}, {1, 'wait_sitting'}, {2, 'wait'} },
	move = Blend 'MoveType' { {0, 'walk_crawling'}, {1, Blend 'BlendTime' { {0, 'walk'}, {1, 'run'} }} },
}
