Row 'Mine_01' { type = 'Mine', facillityType = 'mine', textId = 'MINE_NAME' }
