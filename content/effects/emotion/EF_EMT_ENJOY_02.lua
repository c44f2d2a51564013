Include('effects/Feelings').OverHead('EF_EMT_ENJOY_02', 'Enjoy')
