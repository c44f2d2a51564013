Include('effects/Feelings').AtPortrait('EF_EMT_QUESTION_01', 'Question')
