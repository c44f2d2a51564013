-- The nine fields, with their edgings and the brambles that cover them until they open.
local s = Include 'models/parts/Simple'
local land = Include 'village/Kit'
local fields = Include 'tables/shared/Fields'
local ground = Include 'village/farm/Ground'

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

local soil, edging = ground.Soil 'Assets/materials/mt_CropField.lua', ground.Edging()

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
			Object 'Soil' { soil },
		},
		Object 'Area' {
			layer = 'IgnoreRaycast', CropAreaTrigger { cameraSettingId = 'Overhead_CropUpAngle' },
			BoxCollider { trigger = true, center = {0, 1, 0}, size = {WIDE - 0.6, 2, DEEP - 0.6} },
		},
		Object 'Edging' {
			edging, step > 0 and Placement { id = 'Area_001_ExpansionField_0' .. step } or {},
		},
		step > 0 and Brambles(field, step) or {},
	}
end

return { Object 'CropFields' { s.Times(#fields, function(i) return Field(fields[i]) end) } }
