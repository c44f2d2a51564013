-- A paper packet of seed with its crop on the front: Item_Seed_Tnp_01. Its upper edge has the colours of the seasons in
-- which it can be sown. Sed_01_01 is one without a picture.
local key = ...
local c = Include 'style/Palette'
local Looks = Include 'models/crops/Looks'
local Plants = Include 'models/crops/Plants'

local kind, variety = key:match '^Item_Seed_(%a+)_(%d+)'
local look = kind and Looks.Of(kind, math.max(tonumber(variety), 1))

local SEASONS = { c.Pink, c.Yellow, c.Rust, c.Blue }
local WIDTH = 0.28

-- The colours of its seasons, from left to right for whoever looks at the picture.
local function Edge()
	local plant = kind and Include('goods/Crops').byName[kind .. '_' .. variety]
	local colors = {}
	for season, color in ipairs(SEASONS) do
		if plant and plant.seasons[season] then table.insert(colors, color) end
	end
	if #colors == 0 then colors = { c.Leafy } end
	local edge, width = {}, WIDTH / #colors
	for i, color in ipairs(colors) do
		edge[i] = Box { size = {width, 0.085, 0.05}, at = {WIDTH / 2 - (i - 0.5) * width, 0.325, 0}, round = 0.008, color = color }
	end
	return Group(edge)
end

Object(key) {
	MeshRenderer {
		mesh = Shapes {
			floats = true,
			Box { size = {0.27, 0.36, 0.04}, at = {0, 0.18, 0}, round = 0.018, color = c.PaperEdge, topColor = c.PaperShade },
			Edge(),
			Box { size = {0.21, 0.24, 0.046}, at = {0, 0.16, 0}, round = 0.01, color = c.Sky, topColor = c.Paper },
			look and Group { at = {0, 0.055, 0.028}, scale = {0.5, 0.46, 0.1}, Plants.Harvest(look) } or {},
		},
	},
}
