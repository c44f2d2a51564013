Include('effects/Feelings').OverHead('EF_EMT_SICKNESS_01', 'Sickness')
