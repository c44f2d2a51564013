Include('effects/Feelings').OverHead('EF_EMT_SILENCE_02', 'Silence')
