-- People: a big head, small feet, and clothes that somebody has sewn. The parts turn about their joints;
-- the face blends between expressions. Forward is +z, the right hand is at +x.
local c = Include 'style/Palette'
local Chance = Include 'models/parts/Chance'

local function Mirror(side, shapes) return Group { scale = {side, 1, 1}, shapes } end
local function Both(shape) return { Mirror(1, shape()), Mirror(-1, shape()) } end

-- The expressions, in the order in which the game counts them.
local order = {'Serious', 'Smile', 'Sad', 'Surprise', 'Amazed', 'Shy', 'Proud', 'Hot', 'Cold', 'Sleep'}
local looks = {'LookUp', 'LookDown', 'LookLeft', 'LookRight', 'Blink'} -- after them; the brows have these, too

local eyes = { -- tall: open or shut; wide; arch: shut in a happy or in a tired bow
	Serious = {tall = 0.82}, Smile = {tall = 0.24, arch = 1}, Sad = {tall = 0.8, lid = 0.5}, Surprise = {tall = 1.18, wide = 1.06},
	Amazed = {tall = 1.25, wide = 1.15}, Shy = {tall = 0.7, down = 1}, Proud = {tall = 0.3, arch = 0.6}, Hot = {tall = 0.5}, Cold = {tall = 0.6},
	Sleep = {tall = 0.14, arch = -0.6}, Blink = {tall = 0.1}, LookUp = {y = 0.014}, LookDown = {y = -0.014}, LookLeft = {x = -0.014}, LookRight = {x = 0.014},
}
local brows = { -- rise of the inner and the outer end
	Serious = {-0.016, 0.008}, Smile = {0.012, 0.006}, Sad = {0.022, -0.014}, Surprise = {0.03, 0.03}, Amazed = {0.036, 0.03}, Shy = {0.016, -0.006},
	Proud = {-0.006, 0.022}, Hot = {0.012, -0.01}, Cold = {0.018, -0.012}, Sleep = {0, -0.004},
	LookUp = {0.004, 0.004}, LookDown = {-0.004, -0.004},
}
local mouths = { -- width, how the corners rise, how far it opens
	Serious = {0.8, 0, 0}, Smile = {1.25, 1.5, 0.9}, Sad = {0.9, -1.1, 0}, Surprise = {0.55, 0, 1.6}, Amazed = {0.8, 0.3, 2.1}, Shy = {0.6, 0.7, 0},
	Proud = {1.1, 1.4, 0.2}, Hot = {0.7, -0.5, 1}, Cold = {1, -0.6, 0.3}, Sleep = {0.5, 0.2, 0.5},
}

-- Places on the ball of the head.
local function Face(x, y, out)
	local depth = math.sqrt(math.max(0, 1 - (x / 0.235) ^ 2 - ((y - 0.19) / 0.22) ^ 2))
	return {x, y, 0.215 * depth + (out or 0)}
end

local function Eyes(color, e)
	e = e or {}
	local x, y, tall, wide = e.x or 0, (e.y or 0) - (e.down or 0) * 0.008, e.tall or 1, e.wide or 1
	return Both(function()
		local at, arch = Face(0.088, 0.172, -0.004), (e.arch or 0) * 0.012
		return Group { at = {at[1], at[2] + arch, at[3]}, turn = {0, 22, 0},
			Sphere { size = {0.056 * wide, 0.092 * tall, 0.024}, detail = 6, color = color, topColor = c.Eye, shine = 0.4 },
			Sphere { size = {0.02 * wide, 0.026 * tall, 0.012}, detail = 4, at = {-0.01 + x, 0.021 * tall + y, 0.011}, color = '#FFFFFF', glow = 0.5 },
			Sphere { size = {0.011 * wide, 0.013 * tall, 0.01}, detail = 3, at = {0.012 + x, -0.022 * tall + y, 0.01}, color = '#FFFFFF', glow = 0.3 },
		}
	end)
end

local function Brows(color, b)
	b = b or {0, 0}
	return Both(function()
		local inner, middle, outer = Face(0.058, 0.262 + b[1], 0.005), Face(0.092, 0.268 + (b[1] + b[2]) / 2, 0.005), Face(0.126, 0.25 + b[2], 0.005)
		return Tube { points = {inner, middle, outer}, radii = {0.008, 0.011, 0.005}, sides = 6, color = color }
	end)
end

local function Mouth(m)
	m = m or {1, 1, 0}
	local w, rise, open = 0.036 * m[1], 0.012 * m[2], 0.016 * m[3]
	local line = {}
	for i = -2, 2 do line[i + 3] = Face(w * i / 2, 0.092 + rise * (i * i / 4 - 0.5), 0.003) end
	return {
		Tube { points = line, radii = {0.004, 0.0065, 0.004}, sides = 6, smooth = 2, color = c.Mouth },
		Sphere { size = {w * 1.5, 0.008 + open * 2, 0.02}, detail = 4, at = Face(0, 0.092 - rise * 0.5 - open * 0.8, -0.006), color = '#96403C', topColor = c.Mouth },
	}
end

local function Blends(make, all, more)
	local list = {}
	for _, name in ipairs(order) do list[#list + 1] = Blend(name) { make(all[name]) } end
	for _, name in ipairs(more or {}) do list[#list + 1] = Blend(name) { make(all[name]) } end
	return table.unpack(list)
end

local hair = {}

local function Cap(color, light)
	return Sphere { size = {0.53, 0.48, 0.46}, at = {0, 0.225, -0.058}, detail = 12, color = color, topColor = light }
end
local function Fringe(color, light, locks)
	local list = {}
	for i, lock in ipairs(locks) do
		list[i] = Sphere { size = {lock[3] or 0.13, lock[4] or 0.15, 0.07}, at = Face(lock[1], lock[2], 0.002), detail = 6,
			turn = {-28, lock[1] * 220, lock[5] or 0}, color = color, topColor = light }
	end
	return list
end

function hair.Short(color, light)
	return { Cap(color, light), Fringe(color, light, {{-0.15, 0.3, 0.12, 0.15, -24}, {-0.07, 0.335, 0.14, 0.13, -18}, {0.03, 0.34, 0.15, 0.13, 14}, {0.13, 0.315, 0.14, 0.15, 26}}),
		Sphere { size = {0.14, 0.1, 0.16}, at = {0.03, 0.45, -0.03}, turn = {-20, 30, 20}, detail = 5, color = color, topColor = light },
		Both(function() return Sphere { size = {0.07, 0.16, 0.13}, at = {0.222, 0.2, 0.03}, detail = 5, color = color } end) }
end
function hair.Bob(color, light)
	return { Cap(color, light), Fringe(color, light, {{-0.14, 0.3, 0.13, 0.14, -12}, {-0.05, 0.325, 0.13, 0.14, -5}, {0.05, 0.325, 0.13, 0.14, 5}, {0.14, 0.3, 0.13, 0.14, 12}}),
		Sphere { size = {0.5, 0.34, 0.3}, at = {0, 0.1, -0.12}, detail = 9, color = color, topColor = light },
		Both(function() return Sphere { size = {0.1, 0.32, 0.2}, at = {0.222, 0.12, 0.03}, detail = 7, color = color, topColor = light } end) }
end
function hair.Bun(color, light)
	return { Cap(color, light), Fringe(color, light, {{-0.12, 0.345, 0.17, 0.12, -30}, {0.11, 0.345, 0.19, 0.13, 30}}),
		Sphere { size = {0.21, 0.2, 0.2}, at = {0, 0.47, -0.12}, detail = 7, color = color, topColor = light },
		Cylinder { radius = 0.075, height = 0.03, at = {0, 0.385, -0.1}, turn = {-20, 0, 0}, color = c.Red } }
end
function hair.Tail(color, light)
	return { Cap(color, light), Fringe(color, light, {{-0.15, 0.3, 0.12, 0.16, -20}, {-0.05, 0.33, 0.15, 0.13, -14}, {0.08, 0.33, 0.17, 0.14, 22}}),
		Tube { points = {{0, 0.3, -0.24}, {0, 0.27, -0.35}, {0, 0.1, -0.37}, {0, -0.06, -0.31}}, radii = {0.05, 0.085, 0.07, 0.02}, color = color, topColor = light },
		Both(function() return Tube { points = {{0.2, 0.26, 0.06}, {0.225, 0.16, 0.09}, {0.21, 0.06, 0.09}}, radii = {0.04, 0.03, 0.01}, sides = 7, color = color } end) }
end

local function StrawHat(band)
	return Group { at = {0, 0.36, -0.03}, turn = {-10, 0, 0},
		Lathe { points = {{0, 0.03}, {0.2, 0.02}, {0.45, -0.055}, {0.46, -0.035}, {0.25, 0.035}, {0.235, 0.15}, {0.2, 0.2}, {0, 0.215}}, sides = 28, stray = 0.008, strayScale = 0.12,
			color = '#D9AE5C', topColor = '#F0D08A' },
		Lathe { points = {{0.25, 0.03}, {0.262, 0.04}, {0.255, 0.09}, {0.24, 0.095}}, sides = 24, color = band } }
end

local function Limb(length, from, to, color, top) -- hangs down from its joint
	return Capsule { radius = to, top = from, height = length + from * 0.5 + to, at = {0, -length - to, 0}, sides = 12, color = color, topColor = top }
end

-- skin, hair, hairLight, style (Short, Bob, Bun, Tail), shirt, shirtLight, trousers, shoes, eyes; skirt, apron, hat, scarf if they wear one.
return function(p)
	local skin, shirt, light, trousers = p.skin or c.Skin, p.shirt or c.ClothBlue, p.shirtLight or p.shirt, p.trousers or c.ClothCream
	local hairColor, shoes = p.hair or c.HairBrown, p.shoes or c.Leather
	local torso = { floats = true,
		Lathe { points = {{0, -0.13}, {0.155, -0.12}, {0.172, -0.08}, {0.155, 0.04}, {0.148, 0.16}, {0.138, 0.27}, {0.105, 0.34}, {0.055, 0.372}, {0, 0.375}},
			scale = {1, 1, 0.82}, sides = 32, color = shirt, topColor = light },
		Cylinder { radius = 0.055, height = 0.1, at = {0, 0.31, 0}, sides = 12, color = skin },
		Lathe { points = {{0.15, -0.024}, {0.168, -0.016}, {0.164, 0.03}, {0.146, 0.036}}, scale = {1, 1, 0.84}, sides = 32, color = p.belt or c.Leather },
	}
	if p.skirt then
		torso[#torso + 1] = Lathe { points = {{0.1, -0.3}, {0.25, -0.31}, {0.262, -0.28}, {0.21, -0.12}, {0.16, 0.01}, {0.14, 0.03}}, scale = {1, 1, 0.88}, sides = 32,
			stray = 0.012, strayScale = 0.1, color = p.skirt, topColor = p.skirtLight or p.skirt }
	end
	if p.apron then -- around the front only
		local wide = p.skirt and 1 or 0.8
		torso[#torso + 1] = Lathe { points = {{0.155, 0.03}, {0.158, 0.14}, {0.15, 0.24}}, arc = {58, 122}, scale = {1, 1, 0.86}, sides = 8, color = p.apron }
		torso[#torso + 1] = Lathe { points = {{0.27 * wide, -0.26}, {0.225 * wide, -0.12}, {0.176, 0.01}, {0.166, 0.04}}, arc = {42, 138}, scale = {1, 1, 0.9}, sides = 12, color = p.apron }
		torso[#torso + 1] = Lathe { points = {{0.16, -0.012}, {0.182, -0.006}, {0.178, 0.04}, {0.15, 0.05}}, scale = {1, 1, 0.89}, sides = 32, color = p.apron }
	end
	if p.scarf then
		torso[#torso + 1] = Lathe { points = {{0.06, 0.31}, {0.115, 0.315}, {0.12, 0.345}, {0.09, 0.38}, {0.05, 0.385}}, scale = {1, 1, 0.95}, sides = 18, color = p.scarf }
		torso[#torso + 1] = Box { size = {0.07, 0.16, 0.03}, at = {0.05, 0.25, 0.115}, turn = {-12, 0, 8}, round = 0.014, color = p.scarf }
	end
	local eyeColor, browColor = p.eyes or '#7B5138', p.brows or hairColor

	local function Arm(side, name)
		return Object('UpperArm.' .. name) { position = {side * 0.17, 0.3, 0},
			MeshRenderer { mesh = Shapes { floats = true, Limb(0.17, 0.062, 0.056, shirt, light) } },
			Object('LowerArm.' .. name) { position = {0, -0.19, 0},
				MeshRenderer { mesh = Shapes { floats = true, Limb(0.14, 0.046, 0.042, skin),
					Cylinder { radius = 0.06, height = 0.05, at = {0, -0.055, 0}, sides = 14, color = light } } },
				Object('Hand.' .. name) { position = {0, -0.18, 0},
					MeshRenderer { mesh = Shapes { floats = true, Mirror(side, {
						Sphere { size = {0.085, 0.11, 0.1}, at = {0, -0.03, 0.005}, detail = 6, color = skin },
						Sphere { size = {0.04, 0.065, 0.045}, at = {-0.025, -0.015, 0.048}, turn = {20, 0, 10}, detail = 4, color = skin } }) } },
				},
			},
		}
	end
	local function Leg(side, name)
		return Object('UpperLeg.' .. name) { position = {side * 0.09, -0.02, 0},
			MeshRenderer { mesh = Shapes { floats = true, Limb(0.24, 0.086, 0.074, trousers) } },
			Object('LowerLeg.' .. name) { position = {0, -0.27, 0},
				MeshRenderer { mesh = Shapes { floats = true, Limb(0.2, 0.07, 0.064, trousers),
					Cylinder { radius = 0.08, top = 0.084, height = 0.09, at = {0, -0.24, 0}, sides = 16, color = shoes } } },
				Object('Foot.' .. name) { position = {0, -0.27, 0},
					MeshRenderer { mesh = Shapes {
						Sphere { size = {0.15, 0.13, 0.25}, at = {0, -0.005, 0.035}, detail = 7, color = shoes },
						Box { size = {0.145, 0.035, 0.24}, at = {0, -0.045, 0.035}, round = 0.016, color = '#4F372A' } } },
				},
			},
		}
	end

	return {
		Object 'Hips' { position = {0, 0.62, 0},
			MeshRenderer { mesh = Shapes { floats = true, Sphere { size = {0.33, 0.24, 0.275}, at = {0, -0.01, 0}, detail = 8, color = trousers } } },
			Object 'Spine' { position = {0, 0.08, 0},
				Object 'body_mdl' { MeshRenderer { mesh = Shapes(torso) } },
				Object 'Head' { position = {0, 0.36, 0},
					Object 'head_mdl' { MeshRenderer { mesh = Shapes {
						Sphere { size = {0.47, 0.44, 0.43}, at = {0, 0.19, 0}, detail = 12, color = skin },
									Sphere { size = {0.034, 0.028, 0.03}, at = Face(0, 0.128, 0.004), detail = 4, color = skin, topColor = c.Cheek },
						Both(function() return {
							Sphere { size = {0.055, 0.085, 0.06}, at = {0.232, 0.165, 0.0}, detail = 5, color = skin },
							Sphere { size = {0.066, 0.038, 0.012}, at = Face(0.132, 0.112, -0.003), turn = {8, 36, 0}, detail = 5, color = c.Cheek, topColor = skin } } end),
						p.hat and StrawHat(p.hat) or {},
					} } },
					Object 'hair_mdl' { MeshRenderer { mesh = Shapes { floats = true, hair[p.style or 'Short'](hairColor, p.hairLight or hairColor) } } },
					Object 'eye_mdl' { MeshRenderer { castsShadow = false, mesh = Shapes { floats = true, Eyes(eyeColor),
						Blends(function(e) return Eyes(eyeColor, e) end, eyes, looks) } } },
					Object 'eyebrow_mdl' { MeshRenderer { castsShadow = false, mesh = Shapes { floats = true, Brows(browColor),
						Blends(function(b) return Brows(browColor, b) end, brows, looks) } } },
					Object 'mouth_mdl' { MeshRenderer { castsShadow = false, mesh = Shapes { floats = true, Mouth(), Blends(Mouth, mouths) } } },
				},
				Arm(-1, 'L'), Arm(1, 'R'),
			},
			Leg(-1, 'L'), Leg(1, 'R'),
		},
	}
end
