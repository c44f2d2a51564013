Material 'Sparkle' {
	shader = 'Particle', blend = 'Transparent', _texture = 'Assets/effects/pictures/Sparkle.png', _hardness = 0.99,
	_daylight = 0,
}
