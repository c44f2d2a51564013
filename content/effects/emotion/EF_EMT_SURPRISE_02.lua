Include('effects/Feelings').OverHead('EF_EMT_SURPRISE_02', 'Surprise')
