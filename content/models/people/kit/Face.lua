-- A face: eyes, brows and mouth in one mesh, each with a blend shape for every expression. It is measured from the
-- neck, on a head of the usual size.
local c = Include 'style/Palette'
local Paint = Include 'models/people/kit/Paint'
local In, Ball = Paint.In, Paint.Ball

local Face = {}

-- A place on the ball of the head, so far out from the skin.
function Face.At(x, y, out)
	local depth = math.sqrt(math.max(0, 1 - (x / 0.24) ^ 2 - ((y - 0.19) / 0.22) ^ 2))
	return {x, y, 0.218 * depth + (out or 0)}
end
local At = Face.At

-- The shapes stand in the order in which the face tables count them.
local expressions = { 'Serious', 'Smile', 'Sad', 'Surprise', 'Amazed', 'Shy', 'Proud', 'Hot', 'Cold', 'Sleep' }
local looks = { 'LookUp', 'LookDown', 'LookLeft', 'LookRight' }

-- open: 0 shut, 1 as usual. bow: how a shut eye curves, upwards when happy. slant: the lid's inner end rises.
local eyes = {
	Serious = { open = 0.92, slant = -0.25 }, Smile = { open = 0, bow = 1.2 }, Sad = { open = 0.8, slant = 1.1, y = -0.4 },
	Surprise = { open = 1.18, wide = 1.08, pupil = 0.6 },
	Amazed = { open = 1.2, wide = 1.22, gleam = 1.6 },
	Shy = { open = 0.76, slant = 0.5, x = 0.7, y = -0.6 },
	Proud = { open = 0, bow = 0.35, slant = -0.7 }, Hot = { open = 0.48, slant = 0.6 },
	Cold = { open = 0.62, wide = 0.88, slant = 0.9, pupil = 0.7 },
	Sleep = { open = 0, bow = -0.8 }, LookUp = { y = 1 }, LookDown = { y = -1 }, LookLeft = { x = -1 },
	LookRight = { x = 1 }, Blink = { open = 0, bow = -0.4 },
}

-- How far the inner and the outer end rise.
local brows = {
	Serious = {-0.001, 0}, Smile = {0.01, 0.006}, Sad = {0.018, -0.024}, Surprise = {0.028, 0.026},
	Amazed = {0.032, 0.016}, Shy = {0.012, -0.012}, Proud = {-0.012, 0.018}, Hot = {0.004, -0.026},
	Cold = {0.014, -0.02}, Sleep = {-0.006, -0.012}, LookUp = {0.006, 0.006}, LookDown = {-0.006, -0.006},
}

-- Its width, how the corners rise, and how far it opens.
local mouths = {
	Serious = {0.85, 0, 0}, Smile = {1.4, 1.2, 1.3}, Sad = {0.9, -1.3, 0}, Surprise = {0.85, 0, 1.9},
	Amazed = {1.1, 0.5, 2}, Shy = {0.55, 0.7, 0}, Proud = {1.35, 1.7, 0.1}, Hot = {0.85, -0.7, 1.1},
	Cold = {1.2, -0.6, 0.45}, Sleep = {0.45, 0.1, 0.55}, TalkPosi = {1.05, 0.9, 1.3}, TalkNega = {0.75, -0.5, 1.1},
}

local function Eye(look, side, e)
	local open, wide, size = e.open or 1, e.wide or 1, look.eyeSize or 1
	local width, height = 0.06 * wide * size, 0.088 * size * math.max(open, 0.05)
	local x, y = (e.x or 0) * 0.014, (e.y or 0) * 0.012
	local middle = 0.168 - (1 - math.min(open, 1)) * 0.018 + y * 0.6
	local lid = {}
	for i = -2, 2 do
		local arch = (1 - i * i / 4)
		local rise = open > 0 and height * (0.2 + 0.3 * arch) or 0.022 * (e.bow or 0) * arch
		local across = side * (0.094 + i * width * (open > 0 and 0.26 or 0.32)) + x * 0.6
		lid[i + 3] = At(across, middle + rise - (e.slant or 0) * i * 0.0045, 0.006)
	end
	local thick = look.lashes and 0.0095 or 0.007
	local pupil, gleam = e.pupil or 1, e.gleam or 1
	return {
		Group {
			at = At(side * 0.094 + x * 0.6, middle, open > 0 and -0.002 or -0.02),
			turn = {4, side * 22, 0},
			In(look.eyes or '#7B5138', Ball({width, height, 0.022}, nil, 3), 0),
			Group {
				color = '#2E2428',
				Ball({width * 0.68 * pupil, height * 0.7 * pupil, 0.016}, {x * 0.5, height * 0.1 + y * 0.4, 0.006}, 3),
			},
			Group {
				color = '#FFFFFF', glow = 0.5,
				Ball({0.019 * gleam, 0.022 * gleam * math.min(math.max(open, 0.05), 1), 0.008},
					{0.01 + x * 0.5, height * 0.2 + y * 0.4, 0.014}, 2),
			},
		},
		Tube {
			points = lid,
			radii = {0.004, thick, thick, look.lashes and 0.011 or 0.005},
			sides = 4, smooth = 1, color = '#33262A',
		},
	}
end

local function Brow(look, side, b)
	local thick = 0.0085 * (look.brows or 1)
	local line = {
		At(side * 0.056, 0.25 + b[1], 0.008), At(side * 0.094, 0.256 + (b[1] + b[2]) / 2, 0.009),
		At(side * 0.132, 0.244 + b[2], 0.008),
	}
	return Tube { points = line, radii = {thick * 0.9, thick, thick * 0.55}, sides = 4, smooth = 2 }
end

local function Mouth(m)
	local width, rise, open = 0.034 * m[1], 0.012 * m[2], 0.026 * m[3]
	local line = {}
	for i = -2, 2 do line[i + 3] = At(width * i / 2, 0.088 + rise * (i * i / 4 - 0.5) + open * 0.3, 0.001) end
	local sunk = m[3] < 0.2 and -0.014 or -0.003
	return {
		Tube { points = line, radii = {0.004, 0.006, 0.004}, sides = 4, smooth = 1, color = '#8E3F3C' },
		Sphere {
			size = {width * 1.7, 0.006 + open, 0.018}, detail = 3,
			at = At(0, 0.088 - rise * 0.3 - open * 0.1, sunk),
			turn = {28, 0, 0}, color = '#A8434C', topColor = '#5A1F2A',
		},
	}
end

-- One part in its usual form, and a blend shape for each of the named forms.
local function Part(part, make, usual, forms, ...)
	local group = { make(usual) }
	for _, names in ipairs { ... } do
		for _, name in ipairs(names) do group[#group + 1] = Blend(part .. '.' .. name) { make(forms[name] or usual) } end
	end
	return Group(group)
end

-- The objects of a face, for below the head.
function Face.Objects(look)
	local browPaint = look.browColor or look.hair or c.HairBrown
	local shapes = Shapes {
		floats = true,
		Part('eye_mdl', function(e) return { Eye(look, -1, e), Eye(look, 1, e) } end, {}, eyes, expressions, looks,
			{ 'Blink' }),
		Part('eyebrow_mdl',
			function(b) return In(browPaint, { Group { shade = 0.8, Brow(look, -1, b), Brow(look, 1, b) } }, 0) end,
			{0, 0}, brows, expressions, looks),
		Part('mouth_mdl', Mouth, {1, look.smile or 0.9, 0}, mouths, expressions, { 'TalkPosi', 'TalkNega' }),
	}
	return Object 'face_mdl' { scale = look.head or 1, MeshRenderer { castsShadow = false, mesh = shapes } },
		Object 'eye_mdl' { Animator { graph = 'Assets/animations/people/Eyes.lua', unscaled = true } },
		Object 'eyebrow_mdl' {},
		Object 'mouth_mdl' { Animator { graph = 'Assets/animations/people/Mouth.lua', unscaled = true } },
		Object 'head_OP_mdl' {}
end

return Face
