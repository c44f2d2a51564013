Material 'TileFrame' { shader = 'TileFrame', blend = 'Transparent', order = -1, writesDepth = false, _color = '#FFFBE8C0' }
