-- The one figure that every animal on legs is: a single mesh that follows its bones. Forward is +z.
--
--   family   its key in Gaits.lua, which says how long its legs are        size   1 for a grown one
--   body     {width, height, length} of the trunk, and `trunk`, its shapes, measured from its middle
--   neck     where the head's middle is, seen from the front of the trunk, and `head`, its shapes from there
--   eyes     where the right one is on the head, and `eyeSize`
--   tail     its shapes, from the end of the trunk         mane   shapes that go with the neck, from its foot
--   coat, feet: colours        leg: the radius        wings: a bird's, the right one from its shoulder
local Paint = Include 'models/people/kit/Paint'
local In, Ball, Both, Rod = Paint.In, Paint.Ball, Paint.Both, Paint.Rod

local function Plus(a, b) return {a[1] + b[1], a[2] + b[2], a[3] + b[3]} end

-- Where each bone rests, and the bone that it hangs from, parents first.
local function Bones(beast, legs)
	local width, height, length = table.unpack(beast.body)
	local middle = legs + height * 0.25
	local neck = {0, middle + height * 0.1, length * 0.3}
	local head = Plus(neck, beast.neck)
	local x, z = width * 0.27, beast.wings and 0 or length * 0.29
	local arm = beast.wings and {width * 0.44, middle + height * 0.2, 0} or {x, legs, z}
	return {
		{ 'Spine', {0, middle, 0} }, { 'Neck', neck, 'Spine' }, { 'Head', head, 'Neck' },
		{ 'Eyes', Plus(head, {0, beast.eyes[2], beast.eyes[3]}), 'Head' },
		{ 'Tail', {0, middle + height * 0.22, -length * 0.44}, 'Spine' },
		{ 'L_Arm', {-arm[1], arm[2], arm[3]}, 'Spine', 'L_Hand' },
		{ 'R_Arm', arm, 'Spine', 'R_Hand' },
		{ 'L_Leg', {-x, legs, -z}, 'Spine', 'L_Toe' },
		{ 'R_Leg', {x, legs, -z}, 'Spine', 'R_Toe' },
	}
end

local function Skeleton(bones, rests, legs, parent)
	local objects = {}
	for _, bone in ipairs(bones) do
		if bone[3] == parent then
			local from, fields = rests[parent] or {0, 0, 0}, Skeleton(bones, rests, legs, bone[1])
			fields.position = Plus(bone[2], {-from[1], -from[2], -from[3]})
			fields[#fields + 1] = bone[4] and Object(bone[4]) { position = {0, -legs, 0} } or nil
			objects[#objects + 1] = Object(bone[1])(fields)
		end
	end
	return objects
end

local function Leg(beast, legs)
	local r = beast.leg
	return {
		In(beast.legs or beast.coat, Capsule {
			radius = r * 0.85, top = r * 1.25, height = legs + r, at = {0, -legs + 0.01, 0}, sides = 8,
		}),
		In(beast.feet,
			beast.wings and Ball({r * 6, r * 1.8, r * 7}, {0, r * 0.9 - legs, r * 1.6})
				or Ball({r * 2.3, r * 1.9, r * 2.6}, {0, r * 0.8 - legs, r * 0.2})),
	}
end

local function Eyes(beast)
	local size = beast.eyeSize
	return Both {
		Group {
			at = {beast.eyes[1], 0, 0}, turn = {0, 35, 0},
			Group { color = beast.eyeColor or '#2E2428', shine = 0.5, Ball({size * 0.8, size, size * 0.5}) },
			Group { color = '#FFFFFF', glow = 0.5, Ball(size * 0.32, {0, size * 0.2, size * 0.2}, 2) },
		},
	}
end

return function(name, beast)
	local legs, size = Include('tables/shared/Gaits')[beast.family].legs, beast.size or 1
	local bones, rests = Bones(beast, legs), {}
	for _, bone in ipairs(bones) do rests[bone[1]] = bone[2] end
	local function On(bone, shapes, scale) return Group { bone = bone, at = rests[bone], scale = scale, shapes } end
	local young = beast.size and beast.size < 1 and 1.3 or 1 -- the young have large heads
	rests.Eyes = Plus(rests.Head, {0, beast.eyes[2] * young, beast.eyes[3] * young})
	bones[4][2] = rests.Eyes

	local shapes = {
		On('Spine', beast.trunk),
		On('Head', beast.head, young),
		On('Eyes', Eyes(beast), young),
		On('Tail', beast.tail or {}),
		On('Neck', {
			In(beast.coat, Rod({{0, 0, -0.02}, beast.neck}, {beast.body[1] * 0.36, beast.body[1] * 0.26}, 8), 0.2),
			beast.mane or {},
		}),
		On('L_Leg', Leg(beast, legs)),
		On('R_Leg', Leg(beast, legs)),
		On('L_Arm', beast.wings or Leg(beast, legs), {-1, 1, 1}),
		On('R_Arm', beast.wings or Leg(beast, legs)),
	}
	local width, height, length = beast.body[1] * size, math.max((legs + beast.body[2]) * size, 0.45), beast.body[3] * size
	local radius = math.min(math.max(width * 0.55, 0.14), height / 2)
	local middle = {0, height / 2, length * 0.12}
	return Object(name) {
		layer = 'Animal',
		Animator { graph = ('Assets/animations/Animal.lua?{"%s"}'):format(beast.family), stride = size },
		RandomStartAnimation {},
		-- No wider than a person, or a mount would stick on the ways that are found for its rider.
		Rigidbody { walks = true, frozen = 'Turn' },
		CapsuleCollider { radius = math.min(radius, 0.28), height = height, center = {0, height / 2, 0} },
		-- Its whole length, for others to bump into and for fingers to touch.
		Object 'AnimalCollision' {
			layer = 'Animal',
			CapsuleCollider { radius = radius, height = math.max(length * 1.3, radius * 2), direction = 'Z', center = middle },
		},
		Object 'Body_Joint' {
			scale = size,
			Skeleton(bones, rests, legs)[1],
			Object 'body_mdl' {
				MeshRenderer { mesh = Shapes { bones = rests, Group { material = 'Assets/materials/Figure.lua', shapes } } },
			},
		},
	}
end
