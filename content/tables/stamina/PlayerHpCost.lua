-- Points of stamina, by the tool's level. A storm doubles them out of doors.
local function Costs(work, ...)
	for level, points in ipairs {...} do
		Row(('%s_%02d'):format(work, level)) { param = points, param_bad_weather = 2 * points }
	end
end

Costs('Plow', 4, 4, 3, 3, 2)
Costs('Watering', 2, 2, 2, 1, 1)
Costs('Fishing', 8, 7, 6, 5, 4)
Costs('GrassCut', 3)
for _, handWork in ipairs { 'Plant', 'Fertilize', 'Harvest', 'Weeding' } do Costs(handWork, 1, 1, 1, 1, 1) end
for _, care in ipairs { 'Brushing', 'Milk', 'Shear', 'Clean' } do Costs(care, 3, 1) end
for _, blow in ipairs { 'CrashStone', 'CutTree' } do Row(blow) { param = 3, param_bad_weather = 6 } end

-- Every ten seconds: running tires a little, in any climate, and the hot spring restores.
Costs('Run', 1, 1, 1)
Costs('Dash', 1, 1, 1)
Row 'AutoRecovery' { param = 20, param_bad_weather = 20 }
