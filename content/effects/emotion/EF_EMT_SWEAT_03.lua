Include('effects/Feelings').OverHead('EF_EMT_SWEAT_03', 'Sweat')
