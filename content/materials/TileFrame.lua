Material 'TileFrame' { shader = 'TileFrame', blend = 'Transparent', order = -1, _color = '#FFFBE8C0' }
