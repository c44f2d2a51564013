Include('effects/Feelings').OverHead('EF_EMT_SLEEP_01', 'Sleep', true)
