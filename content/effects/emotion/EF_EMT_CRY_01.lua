Include('effects/Feelings').OverHead('EF_EMT_CRY_01', 'Cry', true)
