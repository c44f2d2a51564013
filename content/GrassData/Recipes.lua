Recipe 'Area_001_QuestTarget_0(%d)' 'GrassData/Patch'
