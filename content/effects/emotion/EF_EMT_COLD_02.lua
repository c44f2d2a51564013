Include('effects/Feelings').OverHead('EF_EMT_COLD_02', 'Cold')
