Include('effects/Feelings').OverHead('EF_EMT_HEART_02', 'Heart')
