Include('effects/Feelings').AtPortrait('EF_EMT_DULL_01', 'Dull')
