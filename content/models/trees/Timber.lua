-- A tree that can be felled: a sapling, a young tree and a grown one. A red band tells it from those that can't.
-- It is there three times: whole, as the stump, and as the top that falls.
local key, kind, phase = ...
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local Chance = Include 'models/parts/Chance'
local Ways = Include 'land/Ways'

phase = tonumber(phase)
local SIZE = ({0.36, 0.74, 1})[phase]
local CUT, RADIUS = 0.34, 0.21 -- the stump's height and radius, of a grown tree
local BARK = kind == 'Plm' and {'#9A7A52', '#C2A070'} or {c.WoodDark, c.Bark}

local function Around(angle, radius, y) return {math.sin(math.rad(angle)) * radius, y, math.cos(math.rad(angle)) * radius} end

local function Trunk(height, top)
	return { s.Post(RADIUS, height - CUT, {0, CUT, 0}, BARK[1], { top = top, topColor = BARK[2] }),
		phase > 1 and s.Post(RADIUS + 0.005, 0.13, {0, 0.42, 0}, c.Red, { top = RADIUS - 0.005 }) or {} }
end

local function Foliage(slot, size, at, tone, seed)
	local chance = Chance(seed)
	return Group {
		at = at, slot = slot,
		Sphere {
			size = {size, size * 0.84, size}, detail = 6, puff = size * 0.11, puffSize = size * 0.27, seed = seed,
			tone = tone,
		},
		s.Times(9, function(i)
			return Group {
				turn = {chance(25, 100), i * 137.5, 0},
				Leaf {
					length = 0.34, width = 0.22, segments = 2, fold = 0, bend = 35, at = {0, size * 0.47, 0},
					turn = {48, chance(-40, 40), 0}, tone = tone[2],
				},
			}
		end),
	}
end

local function Round(slot)
	return {
		Trunk(2, 0.12),
		s.Times(3, function(i) return s.Rod({{0, 1.15, 0}, Around(i * 120, 0.55, 1.8)}, 0.06, BARK[2]) end),
		Foliage(slot, 1.6, {0, 2.65, 0}, {0.35, 1}, 3),
		s.Times(4, function(i)
			return Foliage(slot, 1.2, Around(i * 90 + 20, 0.62, 2 + i % 2 * 0.15), {0.05, 0.8}, 10 + i)
		end),
	}
end

local function Pine()
	return {
		Trunk(1.6, 0.15),
		s.Times(4, function(i)
			local radius = 1.15 - i * 0.2
			return s.Turned({{0, 0.1}, {radius * 0.92, -0.04}, {radius, 0.05}, {radius * 0.64, 0.4}, {0, 1.05}},
				{0, 0.85 + i * 0.45, 0}, 'pine',
				{
					sides = 12, stray = 0.07, strayScale = 0.3, seed = i,
					tone = {0.15 + i * 0.1, 0.6 + i * 0.1},
				})
		end),
	}
end

local function Palm()
	return {
		Trunk(2.7, 0.13),
		s.Times(5, function(i)
			return s.Post(0.175 - i * 0.012, 0.16, {0, 0.7 + i * 0.33, 0}, BARK[1],
				{ top = 0.215 - i * 0.013, topColor = BARK[2] })
		end),
		s.Times(11, function(i)
			return Group {
				at = {0, 2.65, 0}, turn = {0, i * 137.5, 0},
				Leaf {
					length = 1.75 - i * 0.05, width = 0.55, segments = 5, bend = 85, turn = {58 - i * 4, 0, 0},
					color = c.LeafDark, topColor = c.LeafLight, sway = 0.6,
				},
			}
		end),
	}
end

local crown = kind == 'Cns' and Pine() or kind == 'Plm' and Palm() or Round(kind == 'Skr' and 'cherry' or 'leaf')
local stump = { s.Post(RADIUS * 1.3, CUT + 0.1, {0, -0.1, 0}, BARK[1], { top = RADIUS }),
	s.Times(4, function(i) return s.Rod({{0, 0.24, 0}, Around(i * 90 + 15, 0.46, -0.04)}, 0.09, BARK[1], { sides = 5 }) end) }
local function Face(y)
	return { s.Post(RADIUS - 0.025, 0.012, {0, y, 0}, c.WoodLight), s.Post(RADIUS * 0.45, 0.018, {0, y, 0}, c.Wood) }
end

local function Model(shapes, lowered)
	return MeshRenderer {
		mesh = Shapes {
			outdoors = true, floats = lowered ~= nil,
			Group { at = {0, -(lowered or 0) * SIZE, 0}, scale = SIZE, sway = 0.55, shapes },
		},
	}
end

local function FruitPlaces()
	local palm = kind == 'Plm'
	return Object 'FruitsAttachGroup' {
		s.Times(palm and 3 or 7, function(i)
			return Object('FruitsAttach' .. i) {
				position = palm and Around(i * 120, 0.3, 2.2)
					or i <= 4 and Around(i * 90 + 20, 1.22, 1.95)
					or Around(i * 120 + 65, 0.82, 2.62),
			}
		end),
	}
end

Object(key) {
	StageObjectBase { renderers = { 'Parts/all_LOD0', 'Parts/top_LOD0' } },
	TreeBounceCurve {
		curve = { {0, 0}, {0.2, 0.06}, {0.4, 0.32}, {0.55, 0.8}, {0.63, 0.71}, {0.72, 0.8}, {1, 0.8} },
		pivotOffset = RADIUS * SIZE, effectOffset = RADIUS * SIZE, stumpEffectOffset = 0.05,
	},
	Object 'Parts' {
		Object 'Trunk' {
			layer = 'Tree',
			CapsuleCollider { radius = 0.4 * SIZE, height = 1.2, center = {0, 0.3, 0} },
			EventTouchObject {},
		},
		Object 'all_LOD0' {
			Model { stump, crown },
			Object 'Crown' {
				layer = 'DitherTargetObject', EventTouchObject {},
				CapsuleCollider { trigger = true, radius = SIZE, height = 2.6 * SIZE, center = {0, 2 * SIZE, 0} },
			},
			phase > 1 and Ways.Fading(2.7 * SIZE, 3.9 * SIZE, 2 * SIZE) or {},
			phase == 3 and FruitPlaces() or {},
		},
		Object 'bottom_LOD0' { active = false, Model { stump, Face(CUT) } },
		Object 'top_LOD0' {
			active = false, position = {0, CUT * SIZE, 0}, layer = 'Tree',
			Model({ crown, Face(CUT - 0.012) }, CUT),
			TreeTop {},
			CapsuleCollider { trigger = true, radius = 0.6 * SIZE, height = 2 * SIZE, center = {0, 2 * SIZE, 0} },
			Rigidbody { kinematic = true },
		},
		Object 'tree_shadow' {
			MeshRenderer {
				castsShadow = false,
				mesh = Shapes {
					Disc { radius = 1.3 * SIZE, sides = 10, at = {0, 0.03, 0}, material = 'Assets/materials/Blot.lua' },
				},
			},
		},
	},
}
