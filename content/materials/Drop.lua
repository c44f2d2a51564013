Material 'Drop' { shader = 'Particle', blend = 'Transparent', _hardness = 0.7 }
