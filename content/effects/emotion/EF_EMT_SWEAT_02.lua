Include('effects/Feelings').AtPortrait('EF_EMT_SWEAT_02', 'Sweats')
