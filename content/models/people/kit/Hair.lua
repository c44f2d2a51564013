-- Hair and beards, measured from the neck. What hangs at the back follows the bone 'Hair', and bobs with each step.
local Paint = Include 'models/people/kit/Paint'
local At = Include('models/people/kit/Face').At
local Ball, Both, Rod = Paint.Ball, Paint.Both, Paint.Rod

local Hair = {}

local function Cap(size)
	size = size or 1
	return Ball({0.52 * size, 0.46 * size, 0.47 * size}, {0, 0.228, -0.045}, 6, {-18, 0, 0})
end

-- Locks on the forehead: {x, y, width, height, lean}.
local function Fringe(locks)
	local list = {}
	for i, lock in ipairs(locks) do
		list[i] = Ball({lock[3], lock[4], 0.075}, At(lock[1], lock[2], 0.004), 3, {-34, lock[1] * 240, lock[5]})
	end
	return list
end

local swept = {
	{-0.16, 0.305, 0.11, 0.15, -26}, {-0.07, 0.345, 0.16, 0.12, -22}, {0.04, 0.35, 0.15, 0.12, -14},
	{0.145, 0.32, 0.13, 0.14, 28},
}
local straight = {
	{-0.15, 0.31, 0.12, 0.15, -14}, {-0.055, 0.34, 0.14, 0.135, -4}, {0.055, 0.34, 0.14, 0.135, 4},
	{0.15, 0.31, 0.12, 0.15, 14},
}
local parted = {{-0.115, 0.335, 0.22, 0.115, 36}, {0.115, 0.335, 0.22, 0.115, -36}}

local function Temples(length) return Both { Ball({0.07, length, 0.12}, {0.218, 0.29 - length / 2, 0.06}, 3) } end
local function Hanging(shapes) return Group { bone = 'Hair', topBone = 'Head', shapes } end

-- Balls all over the crown, spread like the seeds of a sunflower.
local function Puffs(count, size, radius)
	local list = {}
	for i = 1, count do
		local up = 1 - (i - 0.5) / count * 1.15
		local out, angle = math.sqrt(1 - up * up), i * 2.4
		local x, z = out * math.sin(angle), out * math.cos(angle)
		if z < 0.35 or up > 0.58 then
			list[#list + 1] = Ball(size, {x * radius, 0.225 + up * radius * 0.92, z * radius - 0.03}, 3)
		end
	end
	return list
end

local function Plait(x, z, links)
	local list = {}
	for i = 1, links do
		list[i] = Ball({0.115 - i * 0.008, 0.11, 0.1 - i * 0.006}, {x + (i % 2) * 0.018, 0.14 - i * 0.072, z + i * 0.018}, 3)
	end
	return list
end

function Hair.Short()
	return { Cap(), Fringe(swept), Temples(0.14), Ball({0.09, 0.13, 0.16}, {0.03, 0.46, -0.06}, 3, {-30, 30, 24}) }
end

function Hair.Crop() return { Cap(0.97), Ball({0.34, 0.12, 0.2}, {0, 0.37, 0.07}, 4, {24, 0, 0}), Temples(0.1) } end
function Hair.Shaved() return Ball({0.5, 0.44, 0.46}, {0, 0.215, -0.028}, 6) end
function Hair.Bald() return {} end

function Hair.Mop()
	local list = { Cap(1.04), Fringe(swept), Temples(0.17) }
	for i = 1, 9 do
		list[#list + 1] = Group { at = {0, 0.26, -0.04}, turn = {0, 52 + i * 26, 0},
			Ball({0.15, 0.1, 0.24}, {0, 0.02 + (i % 2) * 0.11, 0.22 - (i % 2) * 0.05}, 3, {i % 2 == 1 and -14 or 24, 0, 0}) }
	end
	list[#list + 1] = Rod({{0, 0.43, 0}, {0.02, 0.52, 0.02}, {0.08, 0.55, 0.08}}, {0.05, 0.03, 0.008})
	return list
end

function Hair.Curls() return { Cap(0.98), Puffs(24, 0.16, 0.225) } end

function Hair.Bob()
	return {
		Cap(),
		Fringe(straight),
		Ball({0.54, 0.36, 0.36}, {0, 0.14, -0.1}, 5),
		Both { Ball({0.11, 0.3, 0.2}, {0.222, 0.15, 0.04}, 4) },
	}
end

function Hair.Long()
	return { Cap(), Fringe(parted), Temples(0.28), Hanging { Ball({0.48, 0.56, 0.24}, {0, 0.04, -0.17}, 5) } }
end

function Hair.Bun() return { Cap(), Fringe(parted), Temples(0.12), Ball({0.23, 0.21, 0.22}, {0, 0.47, -0.14}, 4) } end

function Hair.Tail()
	return {
		Cap(),
		Fringe(swept),
		Temples(0.22),
		Hanging {
			Rod({{0, 0.33, -0.23}, {0, 0.33, -0.35}, {0, 0.15, -0.4}, {0, -0.04, -0.34}}, {0.045, 0.09, 0.075, 0.015}, 8),
		},
	}
end

function Hair.Bunches()
	return {
		Cap(),
		Fringe(straight),
		Both {
			Rod({{0.2, 0.33, -0.06}, {0.33, 0.37, -0.07}, {0.42, 0.26, -0.07}, {0.41, 0.13, -0.06}}, {0.04, 0.085, 0.07, 0.012},
				7),
		},
	}
end

function Hair.Plait() return { Cap(), Fringe(parted), Temples(0.14), Plait(-0.2, 0.02, 5) } end
function Hair.Braids() return { Cap(), Fringe(parted), Temples(0.12), Both(Plait(0.205, 0, 4)) } end

function Hair.Tower()
	return { Cap(), Ball({0.44, 0.2, 0.26}, {0, 0.39, 0.05}, 4), Temples(0.12), Ball({0.42, 0.3, 0.4}, {0, 0.5, -0.05}, 5),
		Ball({0.32, 0.26, 0.31}, {0, 0.68, -0.07}, 4), Ball({0.2, 0.18, 0.2}, {0, 0.84, -0.08}, 3) }
end

function Hair.Quiff()
	return {
		Cap(0.98),
		Temples(0.18),
		Rod({{0, 0.4, -0.08}, {0, 0.43, 0.1}, {0, 0.46, 0.24}, {0, 0.57, 0.27}}, {0.13, 0.13, 0.09, 0.02}, 8),
	}
end

function Hair.Tufts()
	return Both {
		Ball({0.16, 0.13, 0.2}, {0.235, 0.26, -0.05}, 3, {0, 0, 30}),
		Ball({0.17, 0.14, 0.14}, {0.13, 0.18, -0.18}, 3),
	}
end

function Hair.Locks()
	local list = { Cap() }
	for i = 1, 11 do
		list[i + 1] = Group { at = {0, 0, -0.03}, turn = {0, 42 + i * 23, 0},
			Rod({{0, 0.44, 0.06}, {0, 0.4, 0.24}, {0, 0.22, 0.31}, {0, 0.04 + i % 3 * 0.03, 0.31}}, {0.045, 0.04, 0.032}, 5) }
	end
	return list
end

function Hair.Wisp()
	return Rod({{0, 0.39, 0}, {0.01, 0.5, -0.02}, {0.07, 0.6, 0.02}, {0.13, 0.57, 0.07}, {0.1, 0.52, 0.08}},
		{0.028, 0.02, 0.005})
end

-- Beards.

function Hair.Moustache() return Both { Ball({0.11, 0.058, 0.06}, At(0.046, 0.112, 0.012), 3, {0, 16, -14}) } end

local function Whiskers() return Both { Ball({0.13, 0.2, 0.2}, {0.175, 0.075, 0.06}, 3, {0, 0, -32}) } end

function Hair.Beard() return { Whiskers(), Ball({0.3, 0.17, 0.2}, {0, -0.015, 0.1}, 4), Hair.Moustache() } end
function Hair.ChinBeard() return { Whiskers(), Ball({0.27, 0.12, 0.18}, {0, 0, 0.09}, 4) } end

function Hair.ForkedBeard()
	return {
		Whiskers(),
		Hair.Moustache(),
		Both { Rod({{0.05, 0.01, 0.12}, {0.07, -0.1, 0.2}, {0.15, -0.24, 0.23}}, {0.08, 0.06, 0.008}, 7) },
	}
end

return Hair
