-- The ground that each charge of a tool covers, in metres or tiles ahead and across. The sickle's last two sweeps go right
-- round the player.
local BEFORE, AROUND = 1, 0
for charge, level in ipairs { 1, 2, 4, 5, 6 } do
	Row('Grass_Cut_Lv' .. level) { range_center_type = charge > 3 and AROUND or BEFORE, range = { charge, charge } }
	for _, tool in ipairs { 'Jorro', 'Hoe' } do
		Row(('%s_Lv%d'):format(tool, charge)) { range_center_type = BEFORE, range = { charge, 1 } }
	end
end
