Include('effects/Feelings').OverHead('EF_EMT_FLAIR_02', 'Flair')
