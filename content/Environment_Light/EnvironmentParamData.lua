-- The wind, the hours of twilight, the light of rooms, and how what falls from the sky follows the wind.

-- From calm to the strongest wind.
local function Wind(calm, gale) return { {0, calm, gale - calm, gale - calm}, {1, gale, gale - calm, gale - calm} } end
local function Particles(name) return 'Assets/Environment_Light/particles/' .. name .. '.lua' end

EnvironmentParam {
	roomLighRotate = {52, 205, 0}, roomOnTime = 0.44, -- the lamps are lit at half past four
	mineLighRotate = {62, 200, 0}, resultLighRotate = {35, 200, 0},

	windSpeed = 0.15, windDirection = {-0.95, 0.3}, -- from the west, and a little towards the sea
	treeWindPower = {0.08, 0.01, 0.08}, treeScale = 1,

	-- Dawn gives way to day by half past eight. The evening is golden from four, and night has come at ten past seven.
	eveningStartTime = 4.2, eveningEndTime = 6, morningStartTime = 6, morningEndTime = 9.6,

	offTheMoon = 0.5, offTheMoonRotationXOffset = { {0, 0}, {1, 0} },

	rainEffect = {
		particles = Particles 'Rain', rate = Wind(1500, 2200), xz = Wind(0, 7), y = Wind(-11, -14),
		position = Wind(0, 3),
	},
	stormEffect = { particles = Particles 'Storm', rate = Wind(0, 2600) },
	snowEffect = {
		particles = Particles 'Snow', rate = Wind(480, 700), xz = Wind(0, 3), y = Wind(-0.9, -1.6),
		position = Wind(0, 5),
		startLifetime = Wind(5, 3.5),
	},
	snowStormEffect = {
		particles = Particles 'SnowStorm', rate = Wind(0, 1700), xz = Wind(2, 10), y = Wind(-1.5, -2.8),
		position = Wind(1, 7), startLifetime = Wind(2.5, 1.6),
	},
	snowStormEmissionIntensity = Wind(0, 0.25),
	springEffect = {
		particles = Particles 'Petals', rate = Wind(45, 90), xz = Wind(0.3, 3.5), y = Wind(-0.45, -0.8),
		position = Wind(1, 6), startLifetime = Wind(8, 5),
	},
	autumnEffect = {
		particles = Particles 'Leaves', rate = Wind(28, 70), xz = Wind(0.3, 4), y = Wind(-0.65, -1),
		position = Wind(1, 6),
		startLifetime = Wind(7, 4.5),
	},
	starbloomEffect = {
		particles = Particles 'Starbloom', rate = Wind(190, 200), xz = Wind(0.1, 1), y = Wind(-0.45, -0.6),
		position = Wind(0, 2), startLifetime = Wind(5, 4),
	},
	shootingStarEffect = { particles = Particles 'ShootingStars', rate = Wind(0, 0.25) },
	airFlowEffect = { particles = Particles 'AirFlow', rate = Wind(0.5, 16), xz = Wind(5, 13), position = Wind(2, 7) },
	airFlowSimulationSpeed = Wind(0.8, 1.2), airFlowStartSizeMin = Wind(0.015, 0.025),
	airFlowStartSizeMax = Wind(0.025, 0.04),
}
