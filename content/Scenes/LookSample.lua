-- A spring morning in a small village, which needs no game: it shows how everything is meant to look.
local c = Include 'style/Palette'
local Chance = Include 'models/parts/Chance'

local function Smooth(from, to, x)
	x = math.max(0, math.min(1, (x - from) / (to - from)))
	return x * x * (3 - 2 * x)
end

-- The land: level where people live, a river on the right, hills behind.
local function River(z) return 10.2 + 1.6 * math.sin(z * 0.17 + 0.4) + Smooth(6, 34, z) * 9 end
local function Height(x, z)
	local hills = Smooth(14, 34, z + math.abs(x) * 0.25) * (2.6 + 1.4 * math.sin(x * 0.13 + 1) + 0.8 * math.sin(x * 0.31 + z * 0.2))
	local waves = 0.12 * math.sin(x * 0.4) * math.sin(z * 0.35 + 1)
	local bank = Smooth(3.1, 1.1, math.abs(x - River(z)))
	return (hills + waves) * (1 - bank) - bank * 0.95
end
local function On(x, z, up) return {x, Height(x, z) + (up or 0), z} end

local land = { width = 84, depth = 72, cell = 0.75 }
local heights = {}
for row = 0, land.depth / land.cell do
	heights[row + 1] = {}
	for column = 0, land.width / land.cell do
		heights[row + 1][column + 1] = Height(column * land.cell - land.width / 2, row * land.cell - land.depth / 2)
	end
end

local river = {}
for z = -36, 36, 3 do river[#river + 1] = {River(z), z} end
local ways = {
	{ width = 1.7, points = {{-1.5, -20}, {-0.6, -12}, {0.4, -6}, {0.2, -1}, {1.2, 4}, {0.4, 11}, {2, 22}} },
	{ width = 1.2, points = {{0.2, 0.8}, {-2.2, 2}, {-5.2, 2.6}, {-6.6, 3.5}} },
	{ width = 1.1, points = {{1, 4.2}, {3, 4.9}, {5.3, 5.3}} },
	{ width = 1.3, points = {{0.3, -2.4}, {4, -2.1}, {8.4, -1.2}} },
	{ width = 1.3, points = {{12.8, -1.2}, {17, -0.6}, {26, 2}} },
}
local ground = { Ground { size = {land.width, land.depth}, heights = heights, patches = 5, color = c.Grass, topColor = c.GrassLight } }
for i, way in ipairs(ways) do
	ground[i + 1] = Path { points = way.points, width = way.width, color = c.Path, topColor = '#E6CFA6', edgeColor = c.PathEdge }
end
ground[#ground + 1] = Path { points = river, width = 6, level = -0.34, raggedness = 0, color = c.Water, topColor = c.WaterDeep, edgeColor = '#9AD3D2', material = 'Assets/materials/River.lua' }

Scene { sun = 'Sun' }
Object 'Sun' { rotation = {44, 38, 0}, Light { kind = 'Sun', color = '#FFEBC8', intensity = 1.2 } }
Object 'Air' { SceneAtmosphere { atmosphere = { fogColor = '#CFE6EC', fogDensity = 0.002 } } }
Object 'Camera' { tag = 'MainCamera', position = {-0.5, 8.4, -19.5}, rotation = {17.5, 2, 0},
	Camera { fieldOfView = 33, bloom = { enabled = true, threshold = 0.93, intensity = 0.22 },
		depthOfField = { enabled = true, focusDistance = 22, focalLength = 46, aperture = 4 } } }
Object 'Land' { MeshRenderer { castsShadow = false, mesh = Shapes(ground) } }

local function Put(name, x, z, yaw, scale) Copy('Assets/models/' .. name .. '.lua') { position = On(x, z), rotation = {0, yaw or 0, 0}, scale = scale or 1 } end

Put('House', -6.2, 5.8, 10)
Put('Cottage', 5.2, 7.6, -14)
Put('Field', -6.6, -4.2, 0)
Put('Well', 3, -0.1, 20)
Put('Signpost', -1.5, -6.2, 12)
Copy 'Assets/models/Bridge.lua' { position = {River(-1.2), -0.1, -1.2}, scale = {1.15, 1, 1.1} }

for i = 0, 3 do Put('Fence', -9 + i * 2, -7.3, 0) end
for i = 0, 2 do Put('Fence', -10.2, -6 + i * 2, 90) end

Put('TreeSpring', -1.9, 7.6, 0, 1.25)
Put('TreeSpring', -11.4, 3.2, 80, 1.1)
Put('TreeSpring', 8.4, 3.6, 200, 0.95)
Put('TreeSummer', -12.5, 10.5, 30, 1.3)
Put('TreeSummer', 1.6, 14.5, 140, 1.25)
Put('TreeSummer', 9.6, 13, 10, 1.2)
Put('TreeSummer', -6, 15, 250, 1.3)
Put('TreeSummer', 14.8, 4, 60, 1.1)
Put('Bush', -3.4, 4.2, 0)
Put('Bush', -9.4, 3.7, 120, 0.9)
Put('Bush', 7.4, 5.7, 60, 0.85)
Put('Bush', 13.6, -3.5, 60)
Put('Rock', 7.2, -4.4, 20)
Put('Rock', 12.9, 1.6, 140, 1.2)
Put('Rock', 6.9, 1.9, 240, 0.6)
for _, place in ipairs {{-4.2, 3.4}, {-8.2, 3.3}, {3.4, 5.2}, {7.1, 4.9}, {4.6, 0.6}, {-1.6, -1.4}, {2.2, -6.6}, {5.3, -4.7}, {-2.3, -8}, {13.9, -0.2}} do
	Put('Flowers', place[1], place[2], place[1] * 70)
end
local chance = Chance(5)
for i = 1, 26 do Put('Pine', chance(-36, 36), chance(19, 33), chance(0, 360), chance(1, 1.7)) end

Copy 'Assets/models/Farmer.lua' { position = On(-2.75, -3.4), rotation = {0, 255, 0}, Animator { graph = 'Assets/animations/samples/Hoe.lua' },
	At 'Body_Joint/Hips/Spine/Spine0/Spine1/UpperArm.R/LowerArm.R/Hand.R/RightHand_Attach' { Copy 'Assets/models/tools/Hoe_01.prefab' },
}
Copy 'Assets/models/Baker.lua' { position = On(1.2, 0.6), rotation = {0, 205, 0}, Animator { graph = 'Assets/animations/Person.lua' } }

-- A meadow grows where nothing else does.
local blades, colors = {}, {c.Grass, c.GrassLight, '#A9CB68', '#BDD57C'}
local function IsFree(x, z)
	if math.abs(x - River(z)) < 2.4 then return false end
	if x > -10 and x < -3.2 and z > -6.9 and z < -1.6 then return false end
	for _, way in ipairs(ways) do
		for i = 1, #way.points - 1 do
			local a, b = way.points[i], way.points[i + 1]
			local dx, dz = b[1] - a[1], b[2] - a[2]
			local t = math.max(0, math.min(1, ((x - a[1]) * dx + (z - a[2]) * dz) / (dx * dx + dz * dz)))
			if (x - a[1] - dx * t) ^ 2 + (z - a[2] - dz * t) ^ 2 < (way.width / 2 + 0.25) ^ 2 then return false end
		end
	end
	return true
end
for i = 1, 9000 do
	local x, z = chance(-16, 18), chance(-16, 14)
	local dense = math.sin(x * 0.9) * math.sin(z * 0.8 + 2) + math.sin(x * 0.37 + z * 0.5)
	if dense > chance(-1.2, 1.4) and IsFree(x, z) then
		blades[#blades + 1] = { at = On(x, z), yaw = chance(0, 360), scale = chance(0.7, 1.35), color = colors[i % #colors + 1] }
	end
end
Object 'Meadow' { InstanceRenderer { mesh = 'Assets/models/GrassTuft.lua', material = 'Assets/materials/Grass.lua', instances = blades } }

Object 'Petals' { position = {-1.9, 4.6, 7.2}, ParticleSystem { rate = 9, life = {5, 8}, speed = 0.15, size = {0.06, 0.1}, shape = 'Box', box = {4, 1.5, 4}, drift = {0.35, -0.5, -0.5},
	turbulence = 0.35, spin = {-90, 90}, color = c.Blossom, endColor = '#FCE0E000' } }
Object 'Smoke' { position = {-4.83, 5.1, 6.3}, ParticleSystem { rate = 3, life = {4, 6}, speed = {0.4, 0.6}, size = {0.3, 0.45}, shape = 'Cone', angle = 8, radius = 0.1, drift = {0.25, 0, 0.1},
	turbulence = 0.1, color = '#FFFFFF66', endColor = '#FFFFFF00', sizeOverLife = {{0, 0.6}, {1, 3}} } }
