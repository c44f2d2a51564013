-- Stones for the hammer: Ob_stn_st_01_01 lies on a tile of a field, 02 and 03 are the rocks of the meadows and hills. One
-- with an ore has nuggets of it.
local key, ore = ...
local s = Include 'models/parts/Simple'

local metal = ore and (Include 'goods/Materials').byKey['Mtl_00_' .. ore].color
local size = tonumber(key:match '^Ob_stn_st_0(%d)' or 3)
local width = ({0.66, 1.15, 1.45})[size]

local function Lump(scale, at, seed)
	return Sphere {
		size = {scale, scale * 0.78, scale * 0.88}, at = at, detail = 4, stray = scale * 0.13,
		strayScale = scale * 0.45, seed = seed, color = metal and '#55525C' or '#8C8C90', topColor = metal and '#98949E' or '#D2D0CC',
	}
end

local function Nugget(i)
	return Group {
		at = {0, 0.25, 0}, turn = {20 + i * 8, i * 137.5, 0},
		s.Soft({0.17, 0.16, 0.13}, {0, 0.35, 0}, s.Shade(metal, 0.8),
			{ topColor = metal, round = 0.03, turn = {i * 23, i * 50, 20}, shine = 1 }),
	}
end

Object(key) {
	layer = 'StageObject',
	MeshRenderer {
		mesh = Shapes {
			Group {
				scale = width, material = 'Assets/materials/Crop.lua',
				Lump(1, {0, 0.25, 0}, size),
				Lump(0.42, {0.42, 0.09, 0.26}, 5),
				Lump(0.26, {-0.42, 0.05, 0.32}, 8),
				metal and s.Times(8, Nugget) or {},
				-- The crack tells that a hammer will do.
				Tube {
					points = {{-0.08, 0.64, 0}, {0.04, 0.58, 0.2}, {-0.06, 0.44, 0.37}, {0.03, 0.28, 0.44}},
					radii = {0.012, 0.026, 0.022, 0.008}, sides = 4, smooth = 1, color = '#5E5C60',
				},
			},
		},
	},
	-- With a pad, the player works on the tile a metre ahead. So a field's stone stops them half a metre before its
	-- middle, and has flat sides, on which nobody slides past it. Two that touch at a corner leave a way between them.
	size == 1 and BoxCollider { size = {0.6, 0.46, 0.6}, center = {0, 0.23, 0} }
		or CapsuleCollider { radius = width * 0.46, height = width * 1.4, center = {0, width * 0.2, 0} },
}
