Include('effects/Feelings').AtPortrait('EF_EMT_ENJOY_01', 'Enjoy')
