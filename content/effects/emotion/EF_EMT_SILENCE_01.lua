Include('effects/Feelings').AtPortrait('EF_EMT_SILENCE_01', 'Silence')
