Include('effects/Feelings').AtPortrait('EF_EMT_HOT_01', 'Hot')
