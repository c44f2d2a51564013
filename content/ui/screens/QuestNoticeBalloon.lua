Object 'QuestNoticeBalloon' { QuestNorticeBalloon {} }
