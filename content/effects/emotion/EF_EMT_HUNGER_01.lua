Include('effects/Feelings').AtPortrait('EF_EMT_HUNGER_01', 'Hunger')
