-- Stroking, brushing, milking and shearing; lifting an animal or the child; and riding.
local Body = Include 'animations/people/Body'
local Actions = Include 'animations/people/Actions'
local Pose, Gesture, Tell, Mark, Clip, Loop = Body.Pose, Body.Gesture, Body.Tell, Body.Mark, Actions.Clip, Actions.Loop

local rest = Gesture {}

-- How low one gets for each size of animal: 0 is upright, 1 is on one knee.
local function Stooping(low, p)
	p.hips, p.tilt, p.spine, p.head = {0, -0.02 - 0.27 * low, 0.03 - 0.05 * low},
		{14 * low, 0, 0},
		{8 + 26 * low, p.turn or 0, 0},
		{4 - 16 * low, 0, p.nod or 0}
	p.footL, p.footR = {0.11, 0.08 + 0.07 * low}, {0.1, -0.15 * low, 0.05 * low, 42 * low}
	return Gesture(p)
end

-- A stroke to and fro, twice, and a signal when it has done its good.
local function Rubbing(trigger, low, height, sweep)
	local function At(x)
		return Stooping(low, {
			right = {0.1 + x, height - math.abs(x) * 0.3, 0.35},
			left = {0.2, 0.78, 0.16}, turn = x * 60, nod = 8,
		})
	end
	Actions.Add(trigger, {
		Clip(trigger:lower(), {
			0, rest, 0.28, At(-sweep), 0.5, At(sweep), 0.7, At(-sweep), 0.92, At(sweep), 1.25, rest,
			Tell(0.85, 'DoAction'),
		}),
	})
end
Rubbing('StrokeSmallAnimal', 1, 0.92, 0.05)
Rubbing('StrokeMiddleAnimal', 0.35, 0.98, 0.07)
Rubbing('StrokeBigAnimal', 0, 1.1, 0.07)
Rubbing('BrushingSmallAnimal', 0.4, 0.96, 0.14)
Rubbing('BrushingBigAnimal', 0, 1.08, 0.15)

local function Milking(pull)
	return Stooping(1, { right = {0.1, 0.9, 0.33}, left = {0.07, 1.02 - pull * 0.1, 0.34}, nod = 10 - pull * 5 })
end
Actions.Add('Milk', {
	Clip('milk', {
		0, rest, 0.3, Milking(0), 0.48, Milking(1), 0.66, Milking(0), 0.84, Milking(1), 1.02, Milking(0),
		1.2, Milking(1), 1.55, rest, Body.Sound(0.45, 'milk'),
	}),
})

local function Snipping(x, lift)
	return Stooping(0.45, { right = {0.08 + x, 0.92 + lift, 0.33, 0, -20}, left = {0.16, 0.98, 0.32}, turn = x * 80 })
end
Actions.Add('Shear', {
	Clip('shear', {
		0, rest, 0.3, Snipping(0.14, 0), 0.48, Snipping(0.06, 0.06), 0.66, Snipping(0, 0), 0.84, Snipping(-0.06, 0.06),
		1.05, Snipping(-0.12, 0), 1.45, rest, Body.Sound(0.33, 'shear'), Tell(0.35, 'Cut'), Tell(0.75, 'Cut'),
		Tell(1, 'ChangeModel'),
	}),
})

-- The mark is where the load changes hands. HugType is 0 and 1 at the cradle, 2 and 3 at the floor.
local cradling = Gesture { left = {0.03, 0.8, 0.25}, right = {0.12, 0.84, 0.27}, spine = {-5, 0, 0}, head = {10, -8, 4} }
local function Reaching(low) return Stooping(low, { left = {0.05, 0.82, 0.32}, right = {0.14, 0.84, 0.32} }) end
local function Lifting(name, low)
	return Clip(name, { 0, rest, 0.4, Reaching(low), 0.5, Reaching(low), 0.9, cradling, Mark(0.45, 'Hug') })
end
local function Lowering(name, low)
	return Clip(name, { 0, cradling, 0.35, Reaching(low), 0.45, Reaching(low), 0.75, rest, Mark(0.4, 'Hug') })
end
Actions.Add('HugSt', { { by = 'HugType', {1, Lifting('lift_cradle', 0.3)}, {2, Lifting('lift_floor', 1)} } })
Actions.Add('HugEd', { { by = 'HugType', {1, Lowering('lower_cradle', 0.3)}, {2, Lowering('lower_floor', 1)} } })

-- The child is lifted from the cradle or the floor, fed, and put back.
local function Feeding(rock)
	return Gesture { left = {0.03, 0.8, 0.25}, right = {0.1, 1.02, 0.3, 40, -60}, spine = {-3, rock, 0}, head = {18, -10, 4} }
end
local feed = Clip('feed_child', { 0, cradling, 0.4, Feeding(-3), 1, Feeding(3), 1.6, Feeding(-3), 2.1, cradling })
Actions.Add('GiveMilk', { also = { 'GiveMilkA' }, 'lift_cradle', Exe = feed, Out = 'lower_cradle' })
Actions.Add('GiveMilkB', { 'lift_floor', Exe = feed, Out = 'lower_floor' })

local function Piping(finger)
	return Gesture {
		right = {0.05, 1, 0.27 + finger}, left = {0.04, 1.03, 0.22}, spine = {-7, 0, finger * 80}, head = {-8, 0, 0},
	}
end
Actions.Add('Whistle', {
	Clip('whistle', { 0, rest, 0.25, Piping(0), 0.5, Piping(0.04), 0.75, Piping(-0.02), 1, Piping(0.02), 1.25, rest }),
})

-- A rider stands where the mount does, and these poses lift them onto its back.
local SADDLE = 0.6 -- metres above the hips' own place
local function Seated(bounce, lean)
	local stirrup = {0.3, 0.12, SADDLE + 0.14 + bounce * 0.5, 10, 20}
	return Gesture {
		hips = {0, SADDLE + bounce, -0.02}, spine = {lean, 0, 0}, head = {-lean * 0.7, 0, 0},
		hair = {lean + bounce * 200, 0, 0}, both = {0.08, 0.8, 0.28}, footL = stirrup, footR = stirrup,
	}
end
local crouch = Gesture { hips = {0, -0.14, 0}, spine = {16, 0, 0} }
local leap = Gesture {
	hips = {0, SADDLE + 0.22, 0}, spine = {18, 0, 0}, both = {0.26, 0.9, 0.2}, footL = {0.28, 0, SADDLE + 0.45, 20},
	footR = {0.28, -0.1, SADDLE + 0.45, 20},
}
Actions.Add('Ride', { Clip('mount', { 0, rest, 0.12, crouch, 0.42, leap, 0.66, Seated(-0.03, 8), 0.8, Seated(0, 2) }) })
Actions.Add('UnRide', { Clip('dismount', { 0, Seated(0, 2), 0.3, leap, 0.66, crouch, 0.85, rest }) })
Loop('ride_wait', 2.4, Seated(0, 2), Seated(0.012, 0))
Loop('ride_walk', 0.6, Seated(0, 3), Seated(0.03, 6))
Loop('ride_run', 0.45, Seated(0, 14), Seated(0.11, 22))
