Material 'River' { shader = 'Water', blend = 'Transparent', _color = '#FFFFFFDD', _shore = 0.41, _flow = {0.05, 0.35} }
