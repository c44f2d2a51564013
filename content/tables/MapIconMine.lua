Row 'Mine_01' { type = 'Mine', facillityType = 'mine' }
