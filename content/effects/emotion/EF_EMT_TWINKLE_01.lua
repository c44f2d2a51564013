Include('effects/Feelings').AtPortrait('EF_EMT_TWINKLE_01', 'Twinkle')
