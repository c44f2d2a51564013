local TREES, STONES, GRASS = 0, 1, 2
Row 'TreeGroup_1' { target_type = TREES, target_id = { TreeGroupParam.Area_001_Tree_Group_01 }, num = 3 }
Row 'TreeGroup_2' {
	target_type = TREES, num = 5,
	target_id = {
		TreeGroupParam.Area_003_Tree_Group_01_ForestArea_Switch_01,
		TreeGroupParam.Area_003_Tree_Group_01_ForestArea_Switch_02,
	},
}
Row 'StoneGroup_1' { target_type = STONES, target_id = { StoneGroupParam.Area_003_Stone_Group_01_Switch_01 }, num = 3 }
Row 'StoneGroup_2' { target_type = STONES }
for group = 1, 2 do
	Row('GrassGroup_' .. group) { target_type = GRASS, target_id = { GrassDataSet['Area_001_QuestTarget_0' .. group] } }
end
