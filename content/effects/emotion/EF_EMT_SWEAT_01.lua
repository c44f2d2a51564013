Include('effects/Feelings').AtPortrait('EF_EMT_SWEAT_01', 'Sweat')
