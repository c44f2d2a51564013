-- The body of a person as its movements know it, and words to pose it with.
-- Forward is +z, the right side +x; a tool points along the z axis of the hand that holds it.
local Actions = Include 'animations/people/Actions'

local function Arm(side, sign)
	return Bone ('UpperArm.' .. side) { at = {sign * 0.17, 0.1, 0}, bend = {sign * 0.5, -0.6, -0.8},
		Bone ('LowerArm.' .. side) { at = {0, -0.19, 0}, Bone ('Hand.' .. side) { at = {0, -0.18, 0} } } }
end
local function Leg(side, sign)
	return Bone ('UpperLeg.' .. side) { at = {sign * 0.09, -0.02, 0}, bend = {sign * 0.15, 0, 1},
		Bone ('LowerLeg.' .. side) { at = {0, -0.27, 0}, Bone ('Foot.' .. side) { at = {0, -0.27, 0} } } }
end

Skeleton {
	Bone 'Hips' { at = {0, 0.62, 0},
		Bone 'Spine' { at = {0, 0.08, 0}, Bone 'Spine0' { at = {0, 0.1, 0}, Bone 'Spine1' { at = {0, 0.1, 0},
			Bone 'Head' { at = {0, 0.16, 0} }, Arm('L', -1), Arm('R', 1) } } },
		Leg('L', -1), Leg('R', 1),
	},
}

local Body = {}

-- A moment of a movement, said in these words; what isn't said is as in standing at ease.
--   hips   {x, y, z}: where they go from their place        tilt  {lean, turn, side}: how they turn
--   spine, head       {lean forward, turn right, to the side}        hair  {swing back, 0, to the side}
--   footL, footR      {x, z, height, toes down, toes out} on the ground
--   armL, armR        {forward, out, elbow, twist}, or handL, handR = {x, y, z} in the air and how the hand turns there
-- A clip keeps to one of the two ways for each arm.
function Body.Pose(p)
	local pose = {
		Hips = { move = p.hips or {0, -0.012, 0}, turn = p.tilt or {0, 0, 0} },
		Spine = p.spine or {0, 0, 0}, Spine0 = {0, 0, 0}, Spine1 = {0, 0, 0}, -- the game adds its own turns to these two
		Head = p.head or {0, 0, 0},
		Hair = p.hair or {0, 0, 0},
	}
	for side, sign in pairs { L = -1, R = 1 } do
		local foot = p['foot' .. side] or {}
		pose['Foot.' .. side] = {
			reach = {sign * (foot[1] or 0.095), 0.06 + (foot[3] or 0), foot[2] or 0},
			turn = {foot[4] or 0, sign * (foot[5] or 10), 0},
		}
		local hand = p['hand' .. side]
		if hand then
			pose['Hand.' .. side] = { reach = {hand[1], hand[2], hand[3]}, turn = {hand[4] or 0, hand[5] or 0, hand[6] or 0} }
		else
			local arm = p['arm' .. side] or {}
			local forward, out, elbow = arm[1] or 4, arm[2] or 11, arm[3] or 14
			pose['UpperArm.' .. side] = {-forward, sign * -(arm[4] or 0), sign * out}
			pose['LowerArm.' .. side] = {-elbow, 0, 0}
			pose['Hand.' .. side] = {forward + elbow, 0, sign * -out} -- a staff in it stays upright
		end
	end
	return pose
end

-- A pose whose hands go with the chest. `left`, `right` and `both` say where they would be if the figure stood
-- upright, {out to their own side, y, z, and how they turn}: the shoulder is at {0.17, 1, 0}, the chin at {0, 1.05, 0.17}.
local withChest = { ['Hand.L'] = 'Spine1', ['Hand.R'] = 'Spine1' }
function Body.Gesture(p)
	local all = {}
	for name, value in pairs(p) do all[name] = value end
	for name, side in pairs { left = { 'handL', -1 }, right = { 'handR', 1 } } do
		local hand, sign = p[name] or p.both or {0.24, 0.645, 0.06}, side[2]
		all[side[1]] = {sign * hand[1], hand[2] - 0.9, hand[3], hand[4] or 0, sign * (hand[5] or 0), sign * (hand[6] or 0)}
	end
	local pose = Body.Pose(all)
	Actions.holdsOf[pose] = withChest
	return pose
end

-- A pose with a tool in the right hand, whose handle ends in the left.
local onHandle = { ['Hand.L'] = 'Hand.R' }
function Body.Tool(p)
	p.handL = {0, 0, -0.15}
	local pose = Body.Pose(p)
	Actions.holdsOf[pose] = onHandle
	return pose
end

-- What a clip tells at a time: the running event, the action state, or the ear.
function Body.Tell(time, name) return Call(time) { 'ScriptEvent', name } end
function Body.Mark(time, name) return Call(time) { 'AnimationCallback', name } end
local sounds = {
	hoe = 1, swing = 2, axe = 3, hammer = 4, sickle = 5, seeds = 6, fill = 7, leaves = 8, bell = 9, water = 16,
	fertilize = 22, clean = 29, page = 68, shear = 146, milk = 147,
}
function Body.Sound(time, name) return Call(time) { 'PlayActionSE', ('SE_%03d'):format(sounds[name]) } end

return Body
