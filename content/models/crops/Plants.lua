-- The families of plants. Each takes a look (Looks.lua) and, once the plant bears, the colours of its fruit; a plant
-- that is still growing is the same one smaller and bare. Fruit hangs on the +z side, where the camera is.
local c = Include 'style/Palette'
local p = Include 'models/crops/Parts'
local produce = Include 'models/crops/Produce'
local families = {}

local function Fruit(look, fruit, at, scale, turn)
	return fruit
		and Group { at = at, scale = scale, turn = turn or {0, 0, 0}, produce[look.produce](fruit, look.leaves) } or {}
end

-- A mound of leaves, `height` tall.
local function Foliage(look, height, radius)
	local shapes = {
		Sphere {
			size = {radius * 1.3, height * 0.85, radius * 1.3},
			at = {0, height * 0.48, 0}, detail = 3, color = look.leaves[1],
		},
		p.TouchArea(radius, height, radius * 0.6),
	}
	local tiers = math.max(2, math.floor(height / 0.17))
	for tier = 1, tiers do
		local up = tier / tiers
		shapes[#shapes + 1] = Group {
			at = {0, height * (up * 0.85 - 0.03), 0},
			p.Rosette(6, radius * (1.25 - up * 0.4), 0.17, 4 + up * 24, look.leaves, tier),
		}
	end
	return shapes
end

local function Crown(look, height)
	local count, length, width = table.unpack(look.leaf)
	return Group { at = {0, height, 0}, turn = {-12, 0, 0}, p.Rosette(count, length, width, 62, look.leaves) }
end

function families.Root(look, fruit)
	return { p.TouchArea(0.19, fruit and 0.7 or 0.4, 0.28), Fruit(look, fruit, {0, -0.07, 0.02}, 1.25),
		Crown(look, fruit and 0.28 or 0) }
end

function families.Tuber(look, fruit)
	return {
		Group { at = {0, 0, fruit and -0.1 or 0}, Foliage(look, 0.42, 0.3) },
		Fruit(look, fruit, {-0.22, -0.02, 0.2}, 0.85, {0, 30, 0}),
		Fruit(look, fruit, {0.04, -0.02, 0.3}, 0.9, {0, -12, 0}),
		Fruit(look, fruit, {0.27, -0.02, 0.14}, 0.75, {0, -55, 0}),
	}
end

function families.Head(look, fruit)
	local outer = look.spiky and p.Rosette(12, 0.48, 0.08, 30, look.leaves) or p.Rosette(7, 0.42, 0.27, 20, look.leaves)
	return {
		p.TouchArea(0.26, not fruit and 0.2 or look.spiky and 0.65 or 0.4), outer,
		fruit and Fruit(look, fruit, {0, 0.02, 0}, 1.45)
			or p.Rosette(5, 0.27, look.spiky and 0.07 or 0.19, 55, look.leaves, 2),
	}
end

local function Bundle(look, fruit, spread, lean)
	return p.Ring(look.count, function(i, chance)
		local out = i % 2 == 0 and 0.5 or 1
		return Group {
			at = {0, 0, spread * out}, turn = {lean * out, chance(0, 90), 0},
			produce.stalks[look.stalk](look.height * chance(0.85, 1.08), fruit, look.leaves),
		}
	end)
end

function families.Stalk(look, fruit)
	return { look.tight and p.TouchArea(0.14, look.height, 0.24) or p.TouchArea(0.2, look.height * 1.2, 0.34),
		Bundle(look, fruit, look.tight and 0.06 or 0.19, look.tight and 16 or 9) }
end

function families.Corn(look, fruit)
	local shapes = { p.TouchArea(0.22, 1.15, 0.08), p.Stem({0, 0, 0}, {0, 1.05, 0}, 0.038, look.leaves) }
	for i = 1, 7 do
		shapes[#shapes + 1] = Group {
			at = {0, i * 0.12, 0},
			turn = {0, 180 + (i % 2 * 2 - 1) * (30 + i * 9), 0},
			p.Leaf(0.52 - i * 0.015, 0.11, 38, look.leaves, 0.2),
		}
	end
	if fruit then shapes[#shapes + 1] = Group { at = {0, 1.03, 0}, p.Rosette(5, 0.2, 0.03, 58, {c.Wheat, c.Sand}) } end
	return {
		shapes,
		Fruit(look, fruit, {0.03, 0.28, 0.03}, 1.05, {22, 0, -26}),
		Fruit(look, fruit, {-0.03, 0.5, 0.03}, 0.95, {20, 0, 28}),
	}
end

function families.Bush(look, fruit)
	local shapes = { Foliage(look, look.height, 0.28) }
	if look.stake then
		shapes[2] = Cylinder { radius = 0.02, height = look.height + 0.2, sides = 5, color = c.Wood, topColor = c.WoodLight }
	end
	for i, place in ipairs { {-58, 0.12}, {4, 0.04}, {62, 0.2}, {-22, 0.55}, {36, 0.62} } do
		shapes[#shapes + 1] = Group {
			turn = {0, place[1], 0},
			Fruit(look, fruit, {0, look.height * place[2], i > 3 and 0.24 or 0.33}, 0.66, {-12, 0, 0}),
		}
	end
	return shapes
end

function families.Vine(look, fruit)
	local runners = p.Ring(6, function(_, chance)
		local reach = chance(0.16, 0.24)
		return {
			p.Stem({0, 0.02, 0}, {0, 0.07, reach}, 0.014, look.leaves),
			Group { at = {0, 0.07, reach - 0.02}, p.Leaf(0.25, 0.25, 14, look.leaves) },
		}
	end)
	return {
		p.TouchArea(0.26, fruit and 0.45 or 0.1), runners,
		fruit and Fruit(look, fruit, {0, 0, 0.04}, 1.65, {0, 0, 0}) or p.Rosette(4, 0.28, 0.22, 48, look.leaves, 2),
	}
end

-- One flower on its stem; without `fruit` a bud.
local function Flower(look, fruit, height)
	local petals = look.petals
	local shapes = { p.TouchArea(0.08, height), p.Stem({0, 0, 0}, {0, height, 0}, 0.011 + height * 0.016, look.leaves),
		Group { at = {0, height * 0.35, 0}, p.Rosette(2, 0.1 + height * 0.24, 0.06 + height * 0.11, 32, look.leaves) } }
	for i = 1, petals.spike or 1 do
		local head = fruit and produce.Blossom(petals, fruit) or p.Ball({0.07, 0.1, 0.07}, {0, 0.02, 0},
			{look.leaves[2], p.Mix(look.leaves[2], look.fruit[2], 0.4)}, 2)
		shapes[#shapes + 1] = Group {
			at = {petals.spike and (i % 2 - 0.5) * 0.05 or 0, height - (i - 1) * 0.11, 0.01},
			turn = {petals.upright and 8 or 42, 0, 0}, head,
		}
	end
	if fruit then shapes[#shapes + 1] = p.TouchBall(petals.length * 0.95, {0, height, 0}) end
	return shapes
end

function families.Flower(look, fruit)
	local petals = look.petals
	local shapes = {
		petals.bushy and Foliage(look, look.height * 0.6, 0.27) or p.Rosette(6, petals.pads and 0.42 or 0.28,
			petals.pads and 0.32 or 0.11, petals.pads and 10 or 26, look.leaves),
	}
	for i = 1, look.count do
		local angle, out = (i - 0.5) / look.count * 2 * math.pi, look.count > 1 and 0.16 or 0
		local x, z = math.sin(angle) * out, math.cos(angle) * out
		shapes[#shapes + 1] = Group {
			at = {x * 0.6, 0, z * 0.6}, turn = {z * 60, 0, -x * 70},
			Flower(look, fruit, look.height * (1 - z * 0.7)),
		}
	end
	return shapes
end

local Plants = {}

local withFivePhases = { Crn = true, Ept = true, Gpr = true, Pmk = true, Pnp = true, Sbr = true, Soy = true, Tmt = true }
function Plants.PhasesOf(kind) return withFivePhases[kind] and 5 or 4 end

local function Hill()
	return Sphere { size = {0.42, 0.13, 0.42}, detail = 3, stray = 0.015, strayScale = 0.1, color = c.SoilDark }
end

-- Tall plants bend in the wind as a whole; of the others it only moves the leaves.
local bends = { Stalk = 0.4, Corn = 0.45, Bush = 0.2, Flower = 0.35 }
local function Grown(look, fruit) return Group { sway = bends[look.family] or 0, families[look.family](look, fruit) } end

-- The plant in one of its `phases`, counted from 1: seed in the soil, a sprout, the young plant, and last the ripe one.
-- With five phases it blossoms in the fourth.
function Plants.InPhase(look, phase, phases)
	if phase == 1 then
		return {
			p.Ring(5, function(i) return p.Ball({0.06, 0.04, 0.095}, {0, 0.025, 0.06 + i % 2 * 0.07}, {c.Sand, c.White}, 2) end),
		}
	elseif phase == 2 then
		return { Hill(), p.Stem({0, 0, 0}, {0, 0.17, 0}, 0.018, {c.LeafLight, c.GrassLight}),
			Group { at = {0, 0.16, 0}, turn = {0, 90, 0}, p.Rosette(2, 0.2, 0.13, 24, {c.LeafLight, c.GrassLight}) } }
	elseif phase < phases then
		local late = phase == phases - 1
		local blossoms = {}
		if phase == 4 and look.family == 'Bush' then
			blossoms = p.Ring(5, function(i)
				return p.Ball({0.06, 0.035, 0.06}, {0, look.height * (0.62 + i % 2 * 0.3), 0.22}, {c.White, c.White}, 2)
			end)
		end
		return {
			Hill(),
			Group { scale = late and (phases == 5 and 0.88 or 0.72) or 0.58, Grown(look), blossoms },
		}
	end
	return { Hill(), Grown(look, look.fruit) }
end

-- What is carried home from it.
function Plants.Harvest(look)
	if look.family == 'Flower' then
		return Group {
			scale = 0.42 / (0.2 + look.petals.length + (look.petals.spike and 0.25 or 0)),
			Flower(look, look.fruit, look.petals.spike and 0.55 or 0.3),
		}
	elseif look.family == 'Stalk' then
		return Group { scale = 0.42 / look.height, Bundle(look, look.fruit, 0.04, 11),
			Cylinder { radius = 0.092, height = 0.04, at = {0, look.height * 0.22, 0}, sides = 10, color = c.ClothRed } }
	end
	local crown = look.leaf and Group { at = {0, 0.28, 0}, scale = 0.5, Crown(look, 0) } or {}
	return Group { at = {0, look.produce == 'Carrot' and 0.12 or 0, 0}, Fruit(look, look.fruit, {0, 0, 0}, 1), crown }
end

return Plants
