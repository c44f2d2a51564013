Material 'Puff' { shader = 'Particle', blend = 'Transparent', _hardness = 0.55 }
