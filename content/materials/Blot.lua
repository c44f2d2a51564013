Material 'Blot' { shader = 'Blot', blend = 'Transparent', order = -1, _color = '#0E1A2050' }
