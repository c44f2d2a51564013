-- Work in the fields and in the wild. The game's own executors run these, so they name no script.
local e = require 'shared/Events'

local function Work(key, name, invocation, ...)
	local conditions = {}
	for i, condition in ipairs {...} do
		conditions[i] = type(condition) == 'string' and { type = condition } or condition
	end
	Row(key) { name = name and 'WORK_' .. name or 0, invocation_type = invocation, condition = conditions,
		enable_tournament = key:find 'Fishing' and 'Fishing' or nil }
end
local function With(tool) return { type = 'HPEnoughTool', param0 = ItemCategory[tool] } end
local function ByHand(work) return { type = 'HPEnoughFarmAction', param0 = FarmActionSequence[work] } end

-- A hold that begins next to the player takes a row of tiles; a tap farther off takes one, after a walk.
for _, work in ipairs {
	{ 'Plow', With 'Hoe' },
	{ 'Plant', ByHand 'Plant' },
	{ 'Watering', With 'Jorro' },
	{ 'Fertilize', ByHand 'Fertilize' },
	{ 'Harvest', ByHand 'Harvest' },
	{ 'Weeding', ByHand 'Weeding', hold = 'Weeding' },
} do
	local kind, strength = table.unpack(work)
	Work(work.hold or 'Job_' .. kind, kind, 'TouchDown', kind, strength)
	Work('Tap_' .. kind, kind, 'TouchApproach', kind, strength)
end
for _, kind in ipairs { 'SetFarmItem', 'UnSetFarmItem', 'KillCrop', 'CrushStone' } do
	Work(kind, kind, 'TouchApproach', kind)
end
Work('SelectSeed', 'Plant', 'TouchApproach', 'SelectSeed')
Work('SelectFertilizer', 'Fertilize', 'TouchApproach', 'SelectFertilizer')

Row 'WaterCharge' (e.Touch {
	name = 'WORK_WaterCharge', hide_ui = 0, when = { e.Is('HaveItemCategory', ItemCategory.Jorro) }, sets = { 410 },
})
Row 'Compost' (e.Touch { name = 'WORK_Compost', when = { e.On(358) } })

Work('Pick', 'Pick', 'TouchApproach')
Work('CutTreeField', 'CutTree', 'TouchApproach', 'CutTreeField')
Work('HarvestFruits', 'Pick', 'TouchApproach', 'HarvestFruits')
Work('CrushStoneField', 'CrushStone', 'TouchApproach', 'CrushStoneField')
Work('GrassCut', 'GrassCut', 'TouchApproach', 'GrassCut')
Work('Fishing', 'Fishing', 'TouchApproach', 'Fishing')
Work('EndFishing', nil, 'None')

Row 'FirstMutation' (e.Called { 'Farm/FirstMutation' })
