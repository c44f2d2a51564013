Material 'Chip' { shader = 'Particle', blend = 'Transparent', _texture = 'Assets/effects/pictures/Chip.png', _hardness = 0.99 }
