-- The nine fields, with their edgings and the brambles that cover them until they open.
local c = Include 'style/Palette'
local s = Include 'models/parts/Simple'
local land = Include 'village/Kit'
local fields = Include 'tables/shared/Fields'

local WIDE, DEEP = fields.cols, fields.rows
local REACH = 9 -- metres from a field's middle within which its events start: beyond its corners

-- Where two kinds of work are possible on a tile, the later one here is done.
local works = {
	{ 'Job_Plow', 'Tap_Plow' },
	{ 'Job_Plant', 'Tap_Plant' },
	{ 'Job_Fertilize', 'Tap_Fertilize' },
	{ 'Job_Watering', 'Tap_Watering' },
	{ 'Job_Harvest', 'Tap_Harvest' },
	{ 'Weeding', 'Tap_Weeding' },
	{ 'CrushStone', 'SetFarmItem', 'UnSetFarmItem' },
	{ 'KillCrop' },
}
local events = {}
for priority, keys in ipairs(works) do
	for _, key in ipairs(keys) do events[#events + 1] = { event = key, distance = REACH, priority = priority } end
end

-- The tiles lie over the soil, whose snow leaves them readable in winter.
local soil = Shapes {
	s.Box({WIDE - 1.7, 0.05, DEEP - 1.7}, {0, -0.04, 0}, '#C9A574', { material = 'Assets/materials/FieldSoil.lua' }),
	s.Box({WIDE - 2, 0.01, DEEP - 2}, {0, 0.01, 0}, '#C9A574', { material = 'Assets/materials/mt_CropField.lua' }),
}

-- Boards on edge between corner pegs, low enough to step over.
local edging = Shapes { outdoors = true, s.Pair(function(side)
	local x, z = (WIDE - 1.62) / 2, (DEEP - 1.62) / 2
	return {
		s.Times(4, function(i)
			return s.Box({x / 2 - 0.03, 0.08 + i % 2 * 0.015, 0.09}, {(i - 2.5) * x / 2, 0, side * z}, c.Wood,
				{ topColor = c.WoodLight })
		end),
		s.Times(3, function(i)
			return s.Box({0.09, 0.08 + i % 2 * 0.015, z / 1.5 - 0.03}, {side * x, 0, (i - 2) * z / 1.5}, c.Wood,
				{ topColor = c.WoodLight })
		end),
		s.Pair(function(corner)
			return s.Post(0.085, 0.2, {side * x, 0, corner * z}, c.WoodDark, { topColor = c.WoodLight })
		end),
	}
end) }

local function Brambles(field, step)
	local bushes = {}
	for i = 0, 19 do
		local x, z = (i % 5 - 2) * 1.85, (i // 5 - 1.5) * 1.8
		bushes[i + 1] = Copy('Assets/models/scenery/Bramble_' .. i % 3 + 1 .. '.lua') {
			position = {x + math.sin(i * 7) * 0.3, 0, z + math.cos(i * 5) * 0.3},
			rotation = {0, i * 137 + field.x, 0},
			scale = 0.95 + math.sin(i * 3 + field.z) * 0.15,
		}
	end
	return Object 'Brambles' {
		layer = 'RoadClosed', land.Barring('Area_001_Brambles_0' .. step, {WIDE + 0.6, 2, DEEP + 0.6}), bushes,
	}
end

local function Field(field)
	local step = math.max(0, field.flag - 330)
	return Object(field.key) {
		position = land.On(field.x, field.z),
		Object 'Field' {
			layer = 'Stage', CropFieldController { cropFieldId = field.key, ground = 'Soil' },
			BoxCollider { center = {0, -0.08, 0}, size = {WIDE - 1.7, 0.2, DEEP - 1.7} },
			EventController { events = events },
			Object 'Soil' { MeshRenderer { mesh = soil, castsShadow = false } },
		},
		Object 'Area' {
			layer = 'IgnoreRaycast', CropAreaTrigger { cameraSettingId = 'Overhead_CropUpAngle' },
			BoxCollider { trigger = true, center = {0, 1, 0}, size = {WIDE - 0.6, 2, DEEP - 0.6} },
		},
		Object 'Edging' {
			MeshRenderer { mesh = edging }, step > 0 and Placement { id = 'Area_001_ExpansionField_0' .. step } or {},
		},
		step > 0 and Brambles(field, step) or {},
	}
end

return { Object 'CropFields' { s.Times(#fields, function(i) return Field(fields[i]) end) } }
