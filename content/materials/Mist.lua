Material 'Mist' { shader = 'Particle', blend = 'Transparent', _hardness = 0 }
