Material 'Paper' {
	shader = 'Particle', blend = 'Transparent', _texture = 'Assets/effects/pictures/Paper.png', _hardness = 0.99,
}
