Include('effects/Feelings').AtPortrait('EF_EMT_PROBLEM_01', 'Problem')
