Include('effects/Feelings').OverHead('EF_EMT_ANGER_02', 'Anger')
