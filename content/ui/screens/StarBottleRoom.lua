-- The room of the bottles, far below the world and before a camera of its own. Each bottle that is corked takes its
-- place on the shelves, and lights its star of the Ladle.
local c = Include 'style/Palette'
local look = Include 'effects/Looks'
local flask = Include 'models/happiness/Flask'
local office = Include 'models/happiness/Office'

local MOUTH, STAR, GOLD, PALE = flask.MOUTH, 1.85, '#FFC864', '#FFF6CF'

-- The deep and the bright colour of each star's light.
local lights = {
	{ '#EE9420', '#FFF09A' }, { '#E0563A', '#FFC98A' }, { '#2FA79A', '#C4FBE0' }, { '#3F7FE0', '#C4ECFF' },
	{ '#58A83C', '#E6FA9E' }, { '#8658D8', '#E8CCFF' }, { '#E0548C', '#FFD4E2' },
}

local function Mesh(shapes) return MeshRenderer { castsShadow = false, mesh = Shapes { floats = true, shapes } } end
local function Moving(graph) return Animator { graph = 'Assets/animations/happiness/' .. graph .. '.lua', unscaled = true } end

local function Corked(i)
	local deep, bright = table.unpack(lights[i])
	local foot, star = {office.PLACES[i], office.SHELF.y + 0.02, office.SHELF.z}, office.LADLE[i]
	local before = office.LADLE[i - 1]
	return Object('Corked' .. i) {
		Object 'Flask' {
			position = foot, scale = 0.54,
			Mesh { flask.Liquid(deep, bright), flask.Glass(), flask.Cork(), flask.Halo(1.5, {0, 0.5, 0.6}, deep) },
		},
		Object 'LadleStar' {
			Mesh {
				flask.Star(0.17, {star[1], star[2], office.SKY}, bright, 1),
				flask.Halo(0.6, {star[1], star[2], office.SKY + 0.1}, bright),
				before and Tube {
					points = {{before[1], before[2], office.SKY + 0.15}, {star[1], star[2], office.SKY + 0.15}},
					radius = 0.011, sides = 4, color = '#9A96D0', material = 'Assets/materials/Unlit.lua',
				} or {},
			},
		},
		i % 2 == 0 and Object 'Shine' {
			position = {foot[1], foot[2] + 0.2, foot[3] - 0.7},
			Light { color = bright, intensity = 0.9, range = 1.9 },
		} or {},
	}
end

-- Sparkles that wait to be played, at a height of the bottle. They go on while the game stands still.
local function Effect(name, height, fields, more)
	fields.playOnAwake, fields.unscaledTime, fields.inWorld = false, true, false
	if fields.rate then fields.loop, fields.bursts = true, {} end
	return Object(name) { position = {0, height, 0}, look.Sparkles(fields), more or {} }
end

local function Burst(name, height, count, speed)
	return Effect(name, height, {
		bursts = {{ count = count }, { time = 0.1, count = count // 2 }},
		radius = 0.5, speed = {speed / 3, speed}, life = {0.7, 1.3}, size = {0.1, 0.26}, gravity = 0.04,
	})
end

local function Falling(rate, life, radius)
	return {
		rate = rate, life = life, radius = radius, speed = {0, 0.05}, size = {0.05, 0.15}, gravity = 0.3,
		drift = {0, -0.6, 0}, sizeOverLife = {{0, 0.6}, {0.2, 1}, {1, 0.5}},
	}
end

local effects = {
	Effect('Star', STAR, { rate = 9, radius = 0.3, size = {0.06, 0.14} }, {
		Moving 'Star',
		Object 'Points' { Mesh { flask.Star(0.22, {0, 0, 0}, '#FFDC78', 0.85) } },
		Object 'StarHalo' { Mesh { flask.Halo(0.8, {0, 0, 0.15}, GOLD) } },
	}),
	Effect('Stream', STAR - 0.05, Falling(110, {0.7, 0.85}, 0.07)),
	Burst('StepFlare', 0.5, 26, 1.3),
	Burst('FullFlare', 0.5, 80, 2.6),
	Burst('Corking', MOUTH, 50, 2),
	Effect('FullGlow', 0.55, { rate = 16, radius = 0.85, life = {1, 1.8}, speed = {0.02, 0.15}, gravity = -0.015 }),
	Effect('NoGain', MOUTH + 0.05, {
		bursts = {{ count = 3 }, { time = 0.3, count = 2 }},
		radius = 0.1, life = {0.9, 1.2}, speed = {0.1, 0.2}, color = '#B8B8E0', endColor = '#8080B8',
	}),
	Effect('Brimming', MOUTH, { rate = 40, shape = 'Cone', angle = 35, radius = 0.1, speed = {0.8, 1.3}, gravity = 0.2 }),
	Effect('RunningOver', MOUTH, {
		rate = 130, shape = 'Cone', angle = 40, radius = 0.12, speed = {1, 1.5}, life = {1, 1.2}, gravity = 0.4,
	}),
}

local dripping = Falling(70, {0.5, 0.7}, 0)
dripping.shape, dripping.box = 'Box', {1.3, 0, 0.05}

-- Each bottle is a little larger than the one before, and the camera steps back from it.
local corked, names, scales, resultPlaces, menuPlaces = {}, {}, {}, {}, {}
for i = 1, #lights do corked[i], names[i] = Corked(i), 'Corked' .. i end
for level = 0, 8 do
	scales[level + 1] = 0.92 + level * 0.025
	resultPlaces[level + 1] = {0, 1.58 + level * 0.025, -5.1 - level * 0.09}
	menuPlaces[level + 1] = {0, 1.3 + level * 0.012, -4.9 - level * 0.05}
end

Object 'StarBottleRoom' {
	position = {0, -700, 0},
	StarBottleRoomController {
		camera = 'Camera', resultCameraPlaces = resultPlaces, menuCameraPlaces = menuPlaces, bottles = names,
		frontBottle = 'FrontBottle', frontBottleScales = scales, liquid = 'Liquid', cork = 'Cork',
		light = 'BottleLight', lightIntensity = 3.2, star = 'Star', smallestStar = 0.7, largestStar = 1.3,
		stream = 'Stream', stepFlare = 'StepFlare', fullFlare = 'FullFlare', fullGlow = 'FullGlow', corking = 'Corking',
		noGain = 'NoGain', brimming = 'Brimming', runningOver = 'RunningOver', dripping = 'Dripping', pond = 'Pond',
		pace = { afterFilled = 0.7, afterAll = 0.4, afterCork = 1.3 },
	},
	Object 'Camera' {
		rotation = {6.5, 0, 0},
		Camera {
			enabled = false, feedsScreen = true, order = -5, fieldOfView = 32, far = 40, clear = 'Color',
			background = '#14142E',
			bloom = { enabled = true, threshold = 0.82, intensity = 0.45 },
		},
	},
	Object 'Backdrop' { Mesh(office.Backdrop()) },
	Object 'Furniture' { Mesh(office.Furniture()) },
	Object 'CandleLight' { position = {-1.4, 0.7, -0.2}, Light { color = '#FFB060', intensity = 0.9, range = 2.4 } },
	Object 'LanternLight' { position = {3.1, 0.8, 1.8}, Light { color = '#FFB060', intensity = 1.3, range = 3.2 } },
	Object 'Fireflies' {
		position = {0, 0.9, 2},
		look.Sparkles {
			loop = true, unscaledTime = true, rate = 3, bursts = {}, shape = 'Box', box = {7, 1.6, 3}, life = {3, 5},
			speed = {0.02, 0.08}, gravity = 0, turbulence = 0.08, size = {0.05, 0.09}, color = PALE, endColor = GOLD,
			material = 'Assets/materials/Glint.lua',
		},
	},
	corked,
	Object 'FrontBottle' {
		position = {0, 0.012, 0},
		Moving 'Bottle',
		Object 'Body' {
			Mesh { flask.Glass(), flask.Tag(c.ClothRed) },
			Object 'Liquid' { Mesh { flask.Liquid(), flask.Halo(1.9, {0, 0.5, 0.75}, '#FFA850') } },
			Object 'Cork' { Moving 'Cork', Object 'Stopper' { Mesh { flask.Cork() } } },
		},
		Object 'BottleLight' { position = {0, 0.6, -0.1}, Light { color = GOLD, range = 3.6 } },
		effects,
	},
	Object 'Pond' {
		Moving 'Pond',
		Object 'Puddle' {
			Mesh {
				Sphere {
					size = {2.7, 0.07, 2.2}, detail = 8, color = '#000000',
					material = "Assets/materials/Starlight.lua?{deep='#FFC860',bright='#FFF6CF'}",
				},
			},
		},
	},
	Object 'Edge' { position = {0, 0, -1.1}, Effect('Dripping', 0, dripping) },
}
