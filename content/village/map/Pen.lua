-- Draws the things of the village as an old map does: each seen from the south, with its foot where it stands.
-- Every function gives SVG in metres, with x to the right and y down from the thing's foot.
local c = Include 'style/Palette'
local pen = { INK = '#5E4231' }

local function Join(...) return table.concat { ... } end

function pen.Shape(path, fill, width)
	return ('<path d="%s" fill="%s" stroke="%s" stroke-width="%g" \z
		stroke-linejoin="round" stroke-linecap="round"/>'):format(path, fill, pen.INK, width or 0.13)
end
function pen.Stroke(path, color, width, opacity)
	return ('<path d="%s" fill="none" stroke="%s" stroke-width="%g" opacity="%g" \z
		stroke-linejoin="round" stroke-linecap="round"/>'):format(path, color, width, opacity or 1)
end
function pen.Blot(path, color, opacity)
	return ('<path d="%s" fill="%s" opacity="%g"/>'):format(path, color, opacity or 1)
end
function pen.Box(x, y, width, height) return ('M%.2f %.2fh%.2fv%.2fh%.2fz'):format(x, y, width, height, -width) end
function pen.Oval(x, y, across, up)
	return ('M%.2f %.2fa%.2f %.2f 0 1 0 %.2f 0a%.2f %.2f 0 1 0 %.2f 0z'):format(x - across, y, across, up or across,
		2 * across, across, up or across, -2 * across)
end
function pen.Moved(x, y, scale, drawing)
	return ('<g transform="translate(%.2f %.2f) scale(%.2f)">%s</g>'):format(x, y, scale, drawing)
end
local Shape, Stroke, Blot, Box, Oval = pen.Shape, pen.Stroke, pen.Blot, pen.Box, pen.Oval

local function Shadow(across) return Blot(Oval(across * 0.3, 0, across, across * 0.36), '#44603F', 0.22) end

-- A scalloped round, a little different for each seed.
local function Cloud(y, across, up, lobes, seed)
	local path = {}
	for i = 0, lobes do
		local turn = (i % lobes + 0.25 * math.sin(seed + i % lobes * 2.4)) / lobes * 2 * math.pi + seed
		local point, lobe = ('%.2f %.2f'):format(across * math.cos(turn), y + up * math.sin(turn)), across * 3.5 / lobes
		path[i + 1] = i == 0 and 'M' .. point or ('A%.2f %.2f 0 0 1 %s'):format(lobe, lobe, point)
	end
	return table.concat(path) .. 'z'
end

-- Plants

function pen.Tree(color, seed, fruit)
	return Join(Shadow(1.7),
		Shape('M-.3 0L-.2-1.4H.2L.3 0z', c.Bark, 0.1),
		Shape(Cloud(-2.4, 1.55, 1.35, 8, seed), color),
		Blot('M1.5-2.6Q1.7-1.1 0-1Q-.8-1-1.2-1.5Q.9-1.1 1.5-2.6z', '#2F5236', 0.2),
		Blot(Oval(-0.45, -2.9, 0.75, 0.55), '#FFFBD0', 0.3),
		fruit and Blot(Oval(-0.7, -2.1, 0.22) .. Oval(0.6, -2.8, 0.22) .. Oval(0.5, -1.7, 0.22)
			.. Oval(-0.3, -3.1, 0.22), fruit)
			or Stroke('M-.8-2q.3.35.65.1M.3-2.6q.3.35.65.05', pen.INK, 0.08, 0.55))
end

function pen.Pine(color)
	return Join(Shadow(1.3), Shape('M-.2 0V-.8H.2V0z', c.Bark, 0.1),
		Shape('M0-4.3Q.3-3.4.85-2.8L.5-2.75Q.8-2.1 1.2-1.7L.8-1.65Q1.1-1 1.5-.65Q0-.25\z
			-1.5-.65Q-1.1-1-.8-1.65L-1.2-1.7Q-.8-2.1-.5-2.75L-.85-2.8Q-.3-3.4 0-4.3z', color),
		Blot('M0-4.2L.8-2.8H.45L1.15-1.7H.75L1.4-.68L.2-.48z', '#24453A', 0.22))
end

function pen.Bush(color, seed, flowers)
	return Join(Shape(Cloud(-0.45, 0.8, 0.55, 6, seed), color, 0.1),
		flowers and Blot(Oval(-0.35, -0.5, 0.15) .. Oval(0.3, -0.7, 0.15) .. Oval(0.25, -0.25, 0.15), flowers) or '')
end

function pen.Lilies()
	return Shape(Oval(0, 0, 0.65, 0.42) .. Oval(1, 0.6, 0.45, 0.3), '#9CC068', 0.07)
		.. Blot(Oval(0.1, -0.1, 0.2), c.BlossomLight)
end

-- Small things

function pen.Rock()
	return Join(Shape('M-.9 0L-.7-.7L-.1-1.1L.6-.85L.95 0z', '#CFC7B8', 0.1), Blot('M.6-.85L.95 0H.2z', pen.INK, 0.2))
end
function pen.Crag(seed)
	local peak = math.sin(seed) * 0.5
	return Join(Shape(('M-1.5.3L-1.3-1.5L%.2f %.2fL1.2-1.7L1.5.3z'):format(peak, -2.4 + peak * 0.6), '#D6C9B1', 0.11),
		Blot(('M%.2f %.2fL1.2-1.7L1.5.3H.5z'):format(peak, -2.4 + peak * 0.6), pen.INK, 0.2),
		Stroke('M-.8-1.1l-.1.9M-.2-1.3v.7', pen.INK, 0.07, 0.6))
end
function pen.Rick()
	return Join(Shadow(1.3), Shape('M-1.2 0Q-1.3-2 0-2.5Q1.3-2 1.2 0z', c.Wheat),
		Stroke('M-.5-.3l.1-1M.1-.3v-1.4M.7-.3l-.15-1', pen.INK, 0.07, 0.5))
end
function pen.Boat(color)
	return Join(Shape('M-1.7-.8H1.8Q1.3.2.8.2H-1.1Q-1.5 0-1.7-.8z', color), Stroke('M-1.5-.45H1.5', c.White, 0.12))
end
function pen.Hut(color)
	return Join(Shape('M-.95 0V-1.7L0-2.6L.95-1.7V0z', c.White),
		Stroke('M-.5-.15V-1.9M0-.15V-2.3M.5-.15V-1.9', color, 0.24), Stroke('M-1.1-1.6L0-2.65L1.1-1.6', pen.INK, 0.2))
end
function pen.Stall(color)
	return Join(Shape(Box(-1, -0.8, 2, 0.8), c.WoodLight), Stroke('M-.9-.8v-1M.9-.8v-1', pen.INK, 0.12),
		Shape('M-1.25-1.5L-1-2.3H1L1.25-1.5z', c.White), Stroke('M-.6-1.65v-.5M0-1.65v-.5M.6-1.65v-.5', color, 0.28))
end
function pen.Lamp() return Join(Stroke('M0 0V-1.6', pen.INK, 0.13), Shape(Oval(0, -1.8, 0.28), c.Window, 0.1)) end
function pen.Bench()
	return Join(Stroke('M-.6 0v-.5M.6 0v-.5', pen.INK, 0.12), Shape(Box(-0.8, -0.75, 1.6, 0.4), c.Door, 0.09))
end
function pen.Well()
	return Join(Shape('M-.8 0V-.8H.8V0Q0 .35-.8 0z', c.Stone), Stroke('M-.65-.8v-1M.65-.8v-1', pen.INK, 0.13),
		Shape('M-1.05-1.6L0-2.4L1.05-1.6z', c.RoofRed))
end
function pen.Gate()
	return Join(Shape(Box(-0.35, -1.7, 0.7, 3.2), c.Wood), Stroke('M-.35-1.7l.7 3.2M.35-1.7l-.7 3.2', pen.INK, 0.09))
end
function pen.Arch() return Shape('M-1.2 2.4V-3Q0-4.6 1.2-3V2.4H.5V-2.2Q0-3-.5-2.2V2.4z', c.StoneWarm) end
function pen.Mine()
	return Join(Shape('M-4.4 0L-3.6-2.8L-1.4-4.4L1.6-4.2L3.7-2.6L4.4 0z', '#C2B59F'),
		Blot('M1.6-4.2L3.7-2.6L4.4 0H2.4z', pen.INK, 0.2), Shape(Box(-1.2, -2.3, 2.4, 2.3), '#3A2E2B'),
		Shape('M-1.6 0V-2.7H1.6V0H1.1V-2.2H-1.1V0z', c.Wood))
end
function pen.Wheel()
	return Join(Stroke('M-1 0L0-2.4L1 0', pen.INK, 0.16), Shape(Oval(0, -2.4, 1), 'none', 0.16),
		Stroke('M-1-2.4h2M0-3.4v2M-.7-3.1l1.4 1.4M.7-3.1l-1.4 1.4', pen.INK, 0.08))
end
function pen.Steam()
	return Stroke('M-1 .5q-.7-.9 0-1.7t0-1.7M.1.2q-.7-.9 0-1.7t0-1.9M1.2.5q-.7-.9 0-1.7t0-1.5', c.White, 0.26, 0.9)
end

-- Buildings

-- As wide and deep as its plot, with its door at the foot. Look: roof, wall, gabled, tower.
function pen.House(width, depth, look)
	local half, eaves, ridge = width / 2, -math.min(2.6, depth * 0.48), -depth - 0.3
	local parts = {
		Blot(Box(-half + 0.6, ridge + 1.4, width + 0.3, -ridge - 0.9), '#44603F', 0.22),
		Shape(Box(half * 0.5, ridge - 0.5, 0.7, 2.4), c.StoneWarm),
		Shape(Box(-half + 0.2, eaves, width - 0.4, -eaves), look.wall or c.Plaster, 0.16),
	}
	local function Add(part) parts[#parts + 1] = part end
	if look.gabled then
		Add(Shape(('M%.2f %.2fV%.2fL0 %.2fL%.2f %.2fV%.2fz'):format(
			-half - 0.25, eaves + 0.2, ridge + 1.9, ridge - 0.3, half + 0.25, ridge + 1.9, eaves + 0.2), look.roof, 0.16))
		Add(Blot(('M0 %.2fL%.2f %.2fV%.2fL0 %.2fz'):format(
			ridge - 0.3, half + 0.25, ridge + 1.9, eaves + 0.2, eaves - 1.9), pen.INK, 0.18))
		Add(Shape(('M%.2f %.2fL0 %.2fL%.2f %.2fz'):format(
			-half + 0.2, eaves + 0.2, eaves - 1.7, half - 0.2, eaves + 0.2), look.wall or c.Plaster, 0.16))
		Add(Stroke(('M0 %.2fV%.2f'):format(ridge - 0.3, eaves - 1.7), pen.INK, 0.12))
	else
		Add(Shape(('M%.2f %.2fL%.2f %.2fH%.2fL%.2f %.2fz'):format(
			-half - 0.3, eaves + 0.2, -half + 0.6, ridge, half - 0.6, half + 0.3, eaves + 0.2), look.roof, 0.16))
		for y = ridge + 0.75, eaves - 0.2, 0.75 do
			Add(Stroke(('M%.2f %.2f'):format(-half + 0.7, y) .. ('q.35.4.7 0'):rep((width - 1.3) // 0.7),
				pen.INK, 0.07, 0.4))
		end
	end
	if look.tower then
		Add(Join(Shape(Box(-1.1, ridge - 1, 2.2, 3.4), look.wall),
			Shape(('M-1.5 %.2fl1.5-2.2l1.5 2.2z'):format(ridge - 1), look.roof),
			Shape(Oval(0, ridge + 0.1, 0.7), c.White, 0.1)))
	end
	Add(Shape('M-.55 0V-1.2Q0-2 .55-1.2V0z', look.door or c.Door, 0.11))
	for x = 1.5, half - 0.8, 1.6 do
		Add(Shape(Box(x - 0.4, -1.6, 0.8, 0.85) .. Box(-x - 0.4, -1.6, 0.8, 0.85), c.Window, 0.1))
	end
	return table.concat(parts)
end

-- Around its middle.
function pen.Field(width, depth)
	local furrows = {}
	for y = -depth / 2 + 1, depth / 2 - 0.8, 1 do
		furrows[#furrows + 1] = ('M%.2f %.2fh%.2f'):format(-width / 2 + 0.7, y, width - 1.4)
	end
	return Join(Shape(Box(-width / 2, -depth / 2, width, depth), '#CFA574', 0.15),
		Stroke(table.concat(furrows), '#A87C50', 0.28))
end

-- Through points {x, y}.
function pen.Fence(points, color)
	local rail, posts = {}, {}
	for i, point in ipairs(points) do
		rail[i] = ('%s%.2f %.2f'):format(i == 1 and 'M' or 'L', point[1], point[2] - 0.4)
		local from = points[i - 1] or point
		local count = math.max(1, math.sqrt((point[1] - from[1]) ^ 2 + (point[2] - from[2]) ^ 2) // 1.4)
		for post = 1, count do
			posts[#posts + 1] = ('M%.2f %.2fv-.8'):format(from[1] + (point[1] - from[1]) * post / count,
				from[2] + (point[2] - from[2]) * post / count)
		end
	end
	local path = table.concat(rail) .. table.concat(posts)
	return Join(Stroke(path, pen.INK, 0.28), Stroke(path, color, 0.13))
end

return pen
