Material 'Water' { shader = 'Water', blend = 'Transparent', _color = '#FFFFFFD8' }
