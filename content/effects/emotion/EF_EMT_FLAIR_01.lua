Include('effects/Feelings').AtPortrait('EF_EMT_FLAIR_01', 'Flair')
