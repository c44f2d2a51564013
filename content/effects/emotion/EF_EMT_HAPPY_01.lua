Include('effects/Feelings').AtPortrait('EF_EMT_HAPPY_01', 'Happy')
