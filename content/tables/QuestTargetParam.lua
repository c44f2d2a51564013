local TREES, STONES, GRASS = 0, 1, 2
Row 'TreeGroup_1' { target_type = TREES, target_id = { TreeGroupParam.Area_001_Tree_Group_01 }, num = 3 }
Row 'TreeGroup_2' { target_type = TREES }
for group = 1, 2 do
	Row('StoneGroup_' .. group) { target_type = STONES }
	Row('GrassGroup_' .. group) { target_type = GRASS }
end
