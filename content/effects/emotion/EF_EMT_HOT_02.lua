Include('effects/Feelings').OverHead('EF_EMT_HOT_02', 'Hot')
