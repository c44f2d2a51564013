Include('effects/Feelings').OverHead('EF_EMT_PREGNANCY_01', 'Pregnancy')
