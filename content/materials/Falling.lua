-- Rain and snow, which stay a little lighter than the day.
Material 'Falling' { shader = 'Particle', blend = 'Transparent', _hardness = 0.45, _daylight = 0.6, _near = 5.5 }
