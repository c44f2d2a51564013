Object 'AchievementManager' { AchievementManager {} }
