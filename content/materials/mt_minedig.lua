Material 'mt_minedig' { shader = 'MineFloor' }
