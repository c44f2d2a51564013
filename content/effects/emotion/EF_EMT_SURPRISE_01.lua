Include('effects/Feelings').AtPortrait('EF_EMT_SURPRISE_01', 'Surprise')
