-- Three rocks to a group; those of the heights are the larger.
for key, uid in pairs(StoneGroupParam) do
	if uid > 0 then
		Row(key) {
			param = key:match '^Area_003' and 'Ob_stn_st_03_01' or 'Ob_stn_st_02_01',
			level = 1, invoke_radius = 1.6, obstacle_radius = 0.7, num = 3,
		}
	end
end
