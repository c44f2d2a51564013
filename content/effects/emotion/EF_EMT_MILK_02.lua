Include('effects/Feelings').OverHead('EF_EMT_MILK_02', 'Milk')
