Include('effects/Feelings').OverHead('EF_EMT_PROBLEM_02', 'Problem')
