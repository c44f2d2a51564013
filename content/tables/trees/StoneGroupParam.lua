-- Three rocks to a group; those of the heights are the larger. A few hold ore, and take the hammer that its veins in the
-- mine take.
local ores = {
	Area_002_Stone_Group_03 = { level = 2, metal = '03' }, -- iron
	Area_003_Stone_Group_02 = { level = 3, metal = '04' }, -- silver
	Area_003_Stone_Group_03 = { level = 4, metal = '05' }, -- gold
}

for key, uid in pairs(StoneGroupParam) do
	if uid > 0 then
		local ore = ores[key]
		Row(key) {
			param = ore and 'Ob_stn_or_01_' .. ore.metal or key:match '^Area_003' and 'Ob_stn_st_03_01' or 'Ob_stn_st_02_01',
			level = ore and ore.level or 1, invoke_radius = 1.6, obstacle_radius = 0.7, num = 3,
		}
	end
end
