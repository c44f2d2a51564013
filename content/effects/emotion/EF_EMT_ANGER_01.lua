Include('effects/Feelings').AtPortrait('EF_EMT_ANGER_01', 'Anger')
