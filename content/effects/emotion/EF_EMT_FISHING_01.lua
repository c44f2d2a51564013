Include('effects/Feelings').OverHead('EF_EMT_FISHING_01', 'Fishing')
