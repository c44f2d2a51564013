-- What is harvested, by shape. Each takes the colours of the fruit and of the leaves, stands on its origin and is
-- some 0.3 m large. Plants carry these same shapes, so that what one picks is what one saw growing.
local c = Include 'style/Palette'
local p = Include 'models/crops/Parts'
local produce = {}

local function Calyx(height, length, leaves, rise)
	return Group {
		at = {0, height, 0},
		p.Rosette(5, length, length * 0.5, rise or -8, leaves),
		p.Stem({0, -0.01, 0}, {0.012, length * 0.55, 0}, 0.013, leaves),
	}
end

function produce.Turnip(fruit)
	return p.Body({
		{0.005, 0}, {0.03, 0.04}, {0.12, 0.085}, {0.17, 0.15}, {0.17, 0.21}, {0.125, 0.27}, {0.03, 0.3}, {0, 0.3},
	}, fruit, 12)
end
function produce.Carrot(fruit)
	return p.Body({{0.004, -0.12}, {0.035, -0.03}, {0.075, 0.12}, {0.1, 0.23}, {0.085, 0.28}, {0.03, 0.3}, {0, 0.3}}, fruit)
end
function produce.Onion(fruit)
	return p.Body({
		{0.01, 0}, {0.1, 0.025}, {0.16, 0.1}, {0.155, 0.17}, {0.09, 0.245}, {0.03, 0.29}, {0.018, 0.34}, {0, 0.34},
	}, fruit, 12)
end

local function Tuber(size)
	return function(fruit)
		return Sphere {
			size = size, at = {0, size[2] / 2, 0}, detail = 4, stray = 0.022, strayScale = 0.11, color = fruit[1],
			topColor = fruit[2],
		}
	end
end
produce.Potato, produce.SweetPotato = Tuber {0.3, 0.2, 0.22}, Tuber {0.4, 0.16, 0.17}

function produce.Lettuce(fruit)
	return {
		Sphere {
			size = {0.24, 0.22, 0.24}, at = {0, 0.12, 0}, detail = 4, puff = 0.03, puffSize = 0.08, color = fruit[1],
			topColor = fruit[2],
		},
		p.Rosette(7, 0.24, 0.19, 48, fruit),
	}
end
function produce.Spinach(fruit)
	return { p.Rosette(7, 0.29, 0.15, 45, fruit), p.Rosette(5, 0.3, 0.13, 70, fruit, 2) }
end
function produce.Kale(fruit)
	return p.Ring(6, function(i)
		return Group {
			turn = {i % 2 == 0 and 34 or 16, 0, 0},
			p.Stem({0, 0, 0}, {0, 0.2, 0}, 0.012, {fruit[2], fruit[2]}),
			Sphere {
				size = {0.16, 0.24, 0.07}, at = {0, 0.24, 0}, detail = 3, puff = 0.025, puffSize = 0.05,
				color = fruit[1], topColor = fruit[2],
			},
		}
	end)
end
function produce.Cabbage(fruit)
	return {
		p.Ball({0.28, 0.25, 0.28}, {0, 0.135, 0}, fruit, 4),
		p.Ring(4, function()
			return Sphere {
				size = {0.23, 0.21, 0.07}, at = {0, 0.11, 0.125}, turn = {14, 0, 0}, detail = 3, color = fruit[1],
				topColor = p.Mix(fruit[1], fruit[2], 0.5),
			}
		end),
	}
end
function produce.Broccoli(fruit)
	local function Floret(at, size)
		return Sphere {
			size = {size, size * 0.8, size}, at = at, detail = 3, puff = 0.015, puffSize = 0.05, color = fruit[1],
			topColor = fruit[2],
		}
	end
	return { Cylinder { radius = 0.045, top = 0.075, height = 0.18, sides = 7, color = c.Cabbage, topColor = c.LeafLight },
		Floret({0, 0.25, 0}, 0.18), p.Ring(5, function() return Floret({0, 0.195, 0.1}, 0.14) end) }
end

function produce.Strawberry(fruit, leaves)
	return {
		p.Body({{0.005, 0}, {0.06, 0.04}, {0.125, 0.15}, {0.13, 0.21}, {0.08, 0.26}, {0, 0.26}}, fruit, 8),
		Calyx(0.265, 0.12, leaves),
	}
end
function produce.Tomato(fruit, leaves)
	return { p.Ball({0.29, 0.24, 0.29}, {0, 0.12, 0}, fruit), Calyx(0.243, 0.1, leaves) }
end
function produce.Eggplant(fruit, leaves)
	return {
		p.Body({{0.005, 0}, {0.07, 0.025}, {0.105, 0.1}, {0.09, 0.2}, {0.06, 0.31}, {0.03, 0.35}, {0, 0.35}}, fruit, 8),
		Calyx(0.36, 0.1, leaves, -42),
	}
end
function produce.Pepper(fruit, leaves)
	return {
		p.Ring(3, function() return p.Ball({0.17, 0.28, 0.17}, {0, 0.14, 0.05}, fruit, 2) end),
		p.Stem({0, 0.24, 0}, {0.02, 0.34, 0}, 0.02, leaves),
	}
end
function produce.Pod(fruit)
	local beans = { p.Stem({0, 0.28, 0}, {0.02, 0.36, 0}, 0.012, fruit) }
	for i = 0, 2 do beans[#beans + 1] = p.Ball({0.11, 0.14, 0.08}, {i == 1 and 0.025 or 0, 0.07 + i * 0.09, 0}, fruit, 2) end
	return beans
end
function produce.Pineapple(fruit, leaves)
	return {
		Sphere {
			size = {0.22, 0.29, 0.22}, at = {0, 0.145, 0}, detail = 6, puff = 0.016, puffSize = 0.05, color = fruit[1],
			topColor = fruit[2],
		},
		Group { at = {0, 0.27, 0}, p.Rosette(6, 0.15, 0.05, 42, leaves), p.Rosette(4, 0.2, 0.045, 72, leaves, 3) },
	}
end

local melon = {{0.01, 0}, {0.08, 0.018}, {0.14, 0.075}, {0.16, 0.145}, {0.14, 0.215}, {0.08, 0.272}, {0.01, 0.29}}
function produce.Watermelon(fruit, leaves)
	local stripes = {}
	for i = 0, 13 do
		stripes[#stripes + 1] = Lathe {
			points = melon, sides = 14, arc = {i * 360 / 14, (i + 1) * 360 / 14}, shine = 0.4, color = fruit[i % 2 + 1],
		}
	end
	return { stripes, p.Stem({0, 0.27, 0}, {0.03, 0.34, 0}, 0.014, leaves) }
end
function produce.Melon(fruit, leaves)
	return {
		p.Body(melon, fruit, 14),
		p.Stem({0, 0.27, 0}, {0, 0.34, 0}, 0.013, leaves),
		p.Stem({-0.05, 0.335, 0}, {0.05, 0.345, 0}, 0.012, leaves),
	}
end
function produce.Pumpkin(fruit)
	return {
		p.Ring(8, function() return p.Ball({0.14, 0.24, 0.2}, {0, 0.12, 0.08}, fruit) end),
		p.Stem({0, 0.19, 0}, {0.025, 0.31, 0}, 0.028, {c.LeafDark, c.Bark}),
	}
end

-- One stalk, `height` tall, of what grows in bundles. Without `fruit` it has no ear yet.
local stalks = {}
produce.stalks = stalks

function stalks.Spear(height, fruit, leaves)
	local colors = fruit or leaves
	return {
		p.Stem({0, 0, 0}, {0, height, 0}, 0.03, {c.White, colors[1]}),
		Sphere {
			size = {0.068, 0.15, 0.068}, at = {0, height + 0.02, 0}, detail = 2, color = colors[1],
			topColor = colors[2],
		},
	}
end
function stalks.Celery(height, fruit, leaves)
	return {
		p.Stem({0, 0, 0}, {0, height, 0}, fruit and 0.04 or 0.022, fruit or leaves),
		Group { at = {0, height, 0}, p.Rosette(4, 0.13, 0.09, 30, leaves) },
	}
end
function stalks.Leek(height, fruit, leaves)
	return { p.Stem({0, 0, 0}, {0, height * 0.55, 0}, fruit and 0.06 or 0.028, fruit or leaves),
		Group { at = {0, height * 0.48, 0}, p.Rosette(5, height * 0.62, 0.07, 66, leaves) } }
end
function stalks.Ear(height, fruit, leaves)
	return {
		p.Stem({0, 0, 0}, {0, height, 0}, 0.013, fruit or leaves),
		p.Leaf(height * 0.6, 0.04, 68, fruit or leaves),
		fruit and Sphere {
			size = {0.07, 0.21, 0.07}, at = {0, height + 0.07, 0}, detail = 2, color = fruit[1],
			topColor = fruit[2],
		} or {},
	}
end
function stalks.Hay(height, fruit, leaves)
	return {
		p.Rosette(3, height, 0.045, 76, leaves),
		fruit and {
			p.Stem({0, 0, 0}, {0, height, 0}, 0.008, leaves),
			Sphere {
				size = {0.04, 0.16, 0.04}, at = {0, height + 0.05, 0}, detail = 2, color = fruit[1],
				topColor = fruit[2],
			},
		} or {},
	}
end

function produce.Cob(fruit, leaves)
	return {
		Sphere {
			size = {0.14, 0.38, 0.14}, at = {0, 0.2, 0}, detail = 4, puff = 0.006, puffSize = 0.03, shine = 0.3,
			color = fruit[1], topColor = fruit[2],
		},
		p.Rosette(3, 0.27, 0.12, 68, leaves),
	}
end

-- The head of a flower, open towards +y. `petals` says how many there are, how long and wide, how steeply they rise,
-- in how many layers, and the colour and radius of the heart.
function produce.Blossom(petals, fruit)
	local shapes = {}
	for layer = 1, petals.layers or 1 do
		local inner = (layer - 1) / (petals.layers or 1)
		shapes[layer] = Group {
			turn = {0, layer * 180 / petals.count, 0}, at = {0, inner * 0.02, 0},
			p.Ring(petals.count, function()
				return p.Leaf(petals.length * (1 - inner * 0.35), petals.width, petals.rise + inner * 55, fruit, 0)
			end),
		}
	end
	if petals.heart then
		local radius = petals.heartRadius or 0.03
		shapes[#shapes + 1] = Sphere {
			size = {radius * 2, 0.055, radius * 2}, at = {0, 0.025, 0}, detail = 2, color = petals.heart,
		}
	end
	return shapes
end

return produce
