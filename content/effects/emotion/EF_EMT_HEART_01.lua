Include('effects/Feelings').AtPortrait('EF_EMT_HEART_01', 'Heart')
