Include('effects/Feelings').AtPortrait('EF_EMT_MILK_01', 'Milk')
