Material 'Glint' { shader = 'Particle', blend = 'Additive', _hardness = 0.1, _daylight = 0 }
