Include('effects/Feelings').OverHead('EF_EMT_TWINKLE_02', 'Twinkle')
