-- The body of a person as its movements know it, and words to pose it with.
-- Forward is +z, the right side +x; a tool points along the z axis of the hand that holds it.

Skeleton {
	Bone 'Hips' { at = {0, 0.62, 0},
		Bone 'Spine' { at = {0, 0.08, 0},
			Bone 'Head' { at = {0, 0.36, 0} },
			Bone 'UpperArm.L' { at = {-0.17, 0.3, 0}, bend = {-0.5, -0.6, -0.8},
				Bone 'LowerArm.L' { at = {0, -0.19, 0}, Bone 'Hand.L' { at = {0, -0.18, 0} } } },
			Bone 'UpperArm.R' { at = {0.17, 0.3, 0}, bend = {0.5, -0.6, -0.8},
				Bone 'LowerArm.R' { at = {0, -0.19, 0}, Bone 'Hand.R' { at = {0, -0.18, 0} } } },
		},
		Bone 'UpperLeg.L' { at = {-0.09, -0.02, 0}, bend = {-0.15, 0, 1},
			Bone 'LowerLeg.L' { at = {0, -0.27, 0}, Bone 'Foot.L' { at = {0, -0.27, 0} } } },
		Bone 'UpperLeg.R' { at = {0.09, -0.02, 0}, bend = {0.15, 0, 1},
			Bone 'LowerLeg.R' { at = {0, -0.27, 0}, Bone 'Foot.R' { at = {0, -0.27, 0} } } },
	},
}

local Body = {}

-- A moment of a movement, said in these words; what isn't said is as in standing at ease.
--   hips   {x, y, z}: where they go from their place        tilt  {lean, turn, side}: how they turn
--   spine, head       {lean forward, turn right, to the side}
--   footL, footR      {x, z, height, toes down, toes out} on the ground
--   armL, armR        {forward, out, elbow, twist}, or handL, handR = {x, y, z} in the air and how the hand turns there
function Body.Pose(p)
	local pose = {
		Hips = { move = p.hips or {0, -0.012, 0}, turn = p.tilt or {0, 0, 0} },
		Spine = p.spine or {0, 0, 0},
		Head = p.head or {0, 0, 0},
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
			pose['UpperArm.' .. side] = {-(arm[1] or 4), sign * -(arm[4] or 0), sign * (arm[2] or 9)}
			pose['LowerArm.' .. side] = {-(arm[3] or 14), 0, 0}
		end
	end
	return pose
end

return Body
