Include('effects/Feelings').OverHead('EF_EMT_SWEAT_04', 'Sweats')
