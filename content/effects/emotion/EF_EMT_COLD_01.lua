Include('effects/Feelings').AtPortrait('EF_EMT_COLD_01', 'Cold')
