-- What the hammer breaks in the mine: a plain stone, or a darker rock with nuggets of its metal.
local name, vein = ...
local s = Include 'models/parts/Simple'
local mine = Include 'tables/shared/Mine'

local metal = vein and (Include 'goods/Materials').byKey[mine.Good(mine.metals[tonumber(vein)].number)].color
local foot, top, width = metal and '#3E3A44' or '#77757A', metal and '#77717C' or '#C8C4BE', metal and 1.2 or 1.05

local function Lump(size, at, seed)
	return Sphere {
		size = {size, size * (metal and 0.95 or 0.75), size * 0.92},
		at = at, detail = 4, stray = size * 0.12, strayScale = size * 0.45, seed = seed, color = foot, topColor = top,
	}
end

local function Nugget(i)
	return Group {
		at = {0, 0.28, 0}, turn = {12 + i * 6.5, i * 137.5, 0},
		s.Soft({0.2 - i % 3 * 0.035, 0.2, 0.15}, {0, 0.36, 0}, s.Shade(metal, 0.8), {
			topColor = metal, round = 0.03, turn = {i * 23, i * 50, 20}, shine = 1, glow = 0.28,
		}),
	}
end

Object(name) {
	layer = 'StageObject', MineCrashableObjects {},
	CapsuleCollider { radius = 0.5, height = 1.4, center = {0, 0.25, 0} },
	NavMeshObstacle { radius = 0.72, height = 1.4 },
	MeshRenderer {
		mesh = Shapes {
			Group {
				scale = width,
				Lump(1, {0, 0.26, 0}, tonumber(vein or 9)),
				Lump(0.38, {0.38, 0.08, 0.28}, 5),
				Lump(0.28, {-0.4, 0.05, -0.25}, 8),
				metal and s.Times(11, Nugget) or {},
			},
		},
	},
	metal and Object 'Glints' {
		position = {0, 0.5, 0},
		ParticleSystem {
			rate = 1.6, life = {0.5, 0.8}, speed = 0, size = {0.16, 0.28}, shape = 'Sphere', radius = 0.65,
			spin = {-60, 60}, color = '#FFFBE6', endColor = metal, sizeOverLife = {{0, 0}, {0.4, 1, 0, 0}, {1, 0}},
			material = 'Assets/materials/Sparkle.lua',
		},
	} or {},
}
