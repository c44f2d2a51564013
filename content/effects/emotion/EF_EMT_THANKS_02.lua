Include('effects/Feelings').OverHead('EF_EMT_THANKS_02', 'Thanks')
