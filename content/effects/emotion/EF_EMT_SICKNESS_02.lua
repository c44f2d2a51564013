Include('effects/Feelings').OverHead('EF_EMT_SICKNESS_02', 'Sickness', true)
