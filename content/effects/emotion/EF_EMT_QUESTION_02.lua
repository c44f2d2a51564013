Include('effects/Feelings').OverHead('EF_EMT_QUESTION_02', 'Question')
