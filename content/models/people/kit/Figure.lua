-- The one figure that every person is: a body in one mesh that follows its bones, and a face in another.
-- Forward is +z, the right hand is at +x. All builds share one skeleton, so that the same clips serve them all.
--
--   size    1 is the player, who is 1.5 m tall       head    the head's size, beside that
--   girth   how wide the trunk is                    belly   how much wider at the waist
--   trunk   how long it is                           stoop   degrees by which the back is bent
--   skin, hair, eyes, top, legs, shoes: colours; the first three may be the slots of their names
--   style, beard: names in Hair.lua                  nose, brows, eyeSize, smile, lashes: see Face.lua
--   sleeves 'short' or 'none'     shorts, boots, barefoot: true        arms: the sleeves' own colour
--   wears   what else there is, from Clothes.lua and Hats.lua
--   lamps   shapes on the head that a scene can put out
--   atHips, onBack    give an object, and its place in the mesh
--   hat     the name by which their garden hat is chosen
--   still   true for one that never moves and isn't solid
local c = Include 'style/Palette'
local Paint = Include 'models/people/kit/Paint'
local Face = Include 'models/people/kit/Face'
local Hair = Include 'models/people/kit/Hair'
local GardenHat = Include 'models/people/kit/GardenHat'
local In, Ball, Both = Paint.In, Paint.Ball, Paint.Both

local HIPS, WAIST = 0.62, 0.7 -- the heights of the skeleton's root and of the spine's foot
local DEPTH = 0.86 -- of the trunk, beside its width
local sides = { L = -1, R = 1 }

-- The trunk's outline: the height above the waist, the radius there, and the share of the belly.
local outline = {
	{-0.16, 0.15, 0.5}, {-0.08, 0.17, 0.9}, {0.02, 0.164, 1}, {0.14, 0.156, 0.6}, {0.25, 0.146, 0.15}, {0.32, 0.118, 0},
	{0.365, 0.055, 0},
}

-- What clothes need to know of a body. Their heights count from the waist, as on a trunk of the usual length.
local function Measure(look)
	local girth, belly, trunk = look.girth or 1, look.belly or 0, look.trunk or 1
	local body = { girth = girth, depth = DEPTH, limb = math.sqrt(girth), shoulder = 0.17 * (0.25 + 0.75 * girth) }

	function body.Y(height) return WAIST + (height > 0 and height * trunk or height) end

	function body.Radius(height)
		for i = 2, #outline do
			local low, high = outline[i - 1], outline[i]
			if height <= high[1] or i == #outline then
				local t = math.max(0, (height - low[1]) / (high[1] - low[1]))
				return (low[2] + (high[2] - low[2]) * t) * girth + (low[3] + (high[3] - low[3]) * t) * belly
			end
		end
	end

	-- A place on the chest, or with a negative `out` in the same way on the back.
	function body.Front(x, height, out)
		local z = math.sqrt(math.max(0, body.Radius(height) ^ 2 - x * x)) * DEPTH
		return {x, body.Y(height), out < 0 and out - z or out + z}
	end

	-- A layer of cloth so far over the trunk, between two heights, all round or over an arc (90 is the front).
	function body.Shell(from, to, out, arc)
		local points = { {body.Radius(from) - 0.01, body.Y(from) - 0.002}, {body.Radius(from) + out, body.Y(from)} }
		for _, ring in ipairs(outline) do
			if ring[1] > from + 0.01 and ring[1] < to - 0.01 then
				points[#points + 1] = {body.Radius(ring[1]) + out, body.Y(ring[1])}
			end
		end
		points[#points + 1] = {body.Radius(to) + out, body.Y(to)}
		points[#points + 1] = {body.Radius(to) - 0.03, body.Y(to) + 0.004}
		return Lathe {
			points = points, scale = {1, 1, DEPTH}, arc = arc,
			sides = arc and math.ceil((arc[2] - arc[1]) / 22) or 16,
			bone = 'Spine',
		}
	end

	function body.OnHead(shapes) return Group { bone = 'Head', at = {0, body.Y(0.36), 0}, scale = look.head or 1, shapes } end
	function body.InLeftHand(shapes) return Group { bone = 'Hand.L', at = {-body.shoulder, body.Y(0.3) - 0.41, 0}, shapes } end
	return body
end

local function Head(look, body)
	local nose, cheek = look.nose or 1, look.skin:sub(1, 1) == '#' and Paint.Mix(look.skin, '#E8705F', 0.35)
	local blush = Both { Ball({0.07, 0.04, 0.014}, Face.At(0.142, 0.108, -0.004), 3, {16, 38, 0}) }
	return body.OnHead {
		In(look.skin, { Ball({0.48, 0.44, 0.436}, {0, 0.19, 0}, 7), Both { Ball({0.06, 0.09, 0.06}, {0.238, 0.16, 0.01}) } },
			0.15),
		In(look.skin, Ball({0.036 * nose, 0.03 * nose, 0.034 * nose}, Face.At(0, 0.13, 0.004 * nose)), 0.9),
		cheek and Group { color = cheek, blush } or Group { slot = look.skin, tone = 0.1, blush },
		Group {
			shine = 0.12,
			In(look.hair, { Hair[look.style or 'Short'](), look.beard and Hair[look.beard]() or {} }, 0.55),
		},
	}
end

-- A limb that hangs down from a height and narrows from one radius to another.
local function Limb(bone, x, top, length, from, to)
	return Capsule {
		radius = to, top = from, height = length + from * 0.8 + to, at = {x, top - length - to, 0}, sides = 8,
		bone = bone,
	}
end

local function Arm(look, body, side)
	local x, top, r = sides[side] * body.shoulder, body.Y(0.3), body.limb
	local cloth = look.arms or look.top
	local hand = Group { bone = 'Hand.' .. side, Ball({0.095 * r, 0.105 * r, 0.1 * r}, {x, top - 0.405, 0}) }
	return {
		In(look.sleeves == 'none' and look.skin or cloth, Limb('UpperArm.' .. side, x, top, 0.17, 0.063 * r, 0.052 * r), 0.1),
		look.sleeves and In(look.skin, Limb('LowerArm.' .. side, x, top - 0.19, 0.15, 0.045 * r, 0.04 * r), 0.2)
			or In(cloth, Limb('LowerArm.' .. side, x, top - 0.19, 0.115, 0.053 * r, 0.054 * r), 0.4),
		In(look.gloves or look.skin, hand, 0.3),
	}
end

local function Leg(look, body, side)
	local x, r = sides[side] * 0.09, body.limb
	local shoes = look.barefoot and look.skin or look.shoes or c.Leather
	return {
		In(look.legs, Limb('UpperLeg.' .. side, x, 0.6, 0.24, 0.088 * r, 0.074 * r), 0.1),
		look.shorts and In(look.skin, Limb('LowerLeg.' .. side, x, 0.33, 0.22, 0.056 * r, 0.048 * r), 0.3) or In(look.legs,
			Limb('LowerLeg.' .. side, x, 0.33, 0.19, 0.07 * r, 0.064 * r), 0.5),
		In(shoes, {
			look.boots and Cylinder {
				radius = 0.07 * r, top = 0.082 * r, height = 0.19, at = {x, 0.06, 0}, sides = 10, round = 0.01,
				bone = 'LowerLeg.' .. side,
			} or {},
			Group { bone = 'Foot.' .. side, Ball({0.145, 0.13, 0.24}, {x, 0.058, 0.035}, 4) },
		}, 0.9),
	}
end

local function Body(look, body, bones)
	local shapes = {
		Head(look, body),
		In(look.skin,
			Cylinder { radius = 0.052, height = 0.1, at = {0, body.Y(0.31), 0}, sides = 8, round = 0, bone = 'Spine1' },
			0.8),
		In(look.top, body.Shell(-0.06, 0.365, 0), 0.5),
		-- The shoulders, which join the arms to the trunk.
		In(look.top, Group {
			bone = 'Spine1', Ball({body.shoulder * 2 + 0.075 * body.limb, 0.125, 0.185 * body.limb}, {0, body.Y(0.297), 0}, 4),
		}, 0),
		In(look.legs, Group {
			bone = 'Hips',
			Ball({body.Radius(-0.08) * 2, 0.27, body.Radius(-0.08) * 1.72 * DEPTH}, {0, 0.655, 0}, 4),
		}, 0),
		Arm(look, body, 'L'),
		Arm(look, body, 'R'),
		Leg(look, body, 'L'),
		Leg(look, body, 'R'),
	}
	for _, garment in ipairs(look.wears or {}) do shapes[#shapes + 1] = Group { bone = 'Spine', garment(body) } end
	return Shapes { bones = bones, Group { material = 'Assets/materials/Figure.lua', shapes } }
end

local function OnHead(look, head)
	head[#head + 1] = look.hat and GardenHat(look.hat, look.head or 1)
	head[#head + 1] = look.lamps and Object 'HeadLamps' {
		scale = look.head or 1,
		MeshRenderer { castsShadow = false, mesh = Shapes { floats = true, look.lamps } },
	}
	return head
end

-- `make`, if there is one, makes an object for a bone at that height, and gives its place in the mesh.
local function Carried(name, make, body, height)
	if not make then return {} end
	local object, at, turn = make(body)
	return Object(name) { position = {at[1], at[2] - height, at[3]}, rotation = turn, object }
end

-- The skeleton's objects, and where each of them rests in the mesh.
local function Skeleton(look, body)
	local rests, stoop = {}, look.stoop or 0
	local function Bone(name, at, parent, fields)
		rests[name] = at
		local from = rests[parent] or {0, 0, 0}
		fields.position = {at[1] - from[1], at[2] - from[2], at[3] - from[3]}
		return fields
	end
	local function Join(name, at, parent, fields, ...)
		fields = Bone(name, at, parent, fields)
		for _, make in ipairs { ... } do fields[#fields + 1] = make(name) end
		return Object(name)(fields)
	end
	local function Below(name, at, fields, ...)
		local below = { ... }
		return function(parent) return Join(name, at, parent, fields, table.unpack(below)) end
	end
	local function ArmOf(side, attach)
		local x, top = sides[side] * body.shoulder, body.Y(0.3)
		return Below('UpperArm.' .. side, {x, top, 0}, { rotation = {-stoop * 0.7, 0, sides[side] * (look.belly or 0) * 170} },
			Below('LowerArm.' .. side, {x, top - 0.19, 0}, {},
				Below('Hand.' .. side, {x, top - 0.37, 0}, { Object(attach) { position = {0, -0.04, 0} } })))
	end
	local function LegOf(side, toe)
		local x = sides[side] * 0.09
		return Below('UpperLeg.' .. side, {x, 0.6, 0}, {}, Below('LowerLeg.' .. side, {x, 0.33, 0}, {}, Below('Foot.'
			.. side, {x, 0.06, 0}, { Object(toe) { position = {0, -0.04, 0.1} } })))
	end
	local neck, head = body.Y(0.36), look.head or 1
	local atHips, onBack = Carried('AtHips', look.atHips, body, HIPS), Carried('OnBack', look.onBack, body, WAIST)
	local hips = Join('Hips', {0, HIPS, 0}, nil, { Object 'BoneCloth_Skirt' { Cloth {} }, atHips },
		Below('Spine', {0, WAIST, 0}, { rotation = {stoop, 0, 0}, onBack }, Below('Spine0', {0, body.Y(0.1), 0}, {},
			Below('Spine1', {0, body.Y(0.2), 0}, {},
				Below('Head', {0, neck, 0}, OnHead(look, { rotation = {-stoop, 0, 0}, Face.Objects(look) }),
					Below('Hair', {0, neck + 0.32 * head, -0.2 * head}, {})),
				ArmOf('L', 'LeftHand_Attach'), ArmOf('R', 'RightHand_Attach')))),
		LegOf('L', 'LeftToe'), LegOf('R', 'RightToe'))
	return hips, rests
end

-- Makes the template of a person. Where it only stands for show, copy it with Rigidbody { kinematic = true }.
return function(name, look)
	local body, size = Measure(look), look.size or 1
	local skeleton, bones = Skeleton(look, body)
	local height = (body.Y(0.36) + 0.44 * (look.head or 1)) * size
	local joint = Object 'Body_Joint' {
		scale = size,
		Object 'body_mdl' { MeshRenderer { mesh = Body(look, body, bones) } },
		skeleton,
	}
	if look.still then return Object(name) { joint } end
	return Object(name) { layer = look.layer or 'Chara',
		Animator { graph = look.graph or 'Assets/animations/Person.lua', stride = size },
		Rigidbody { walks = true, frozen = 'Turn' },
		CapsuleCollider { radius = math.min(0.27, height * 0.3), height = height, center = {0, height / 2, 0} },
		joint,
		look.extras or {},
	}
end
