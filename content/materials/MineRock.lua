Material 'MineRock' { shader = 'MineRock' }
