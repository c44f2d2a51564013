Include('effects/Feelings').OverHead('EF_EMT_DULL_02', 'Dull')
