Include('effects/Feelings').OverHead('EF_EMT_HAPPY_02', 'Happy')
