Include('effects/Feelings').OverHead('EF_EMT_HUNGER_02', 'Hunger')
