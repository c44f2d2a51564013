Include('effects/Feelings').AtPortrait('EF_EMT_THANKS_01', 'Thanks')
