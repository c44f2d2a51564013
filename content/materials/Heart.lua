Material 'Heart' {
	shader = 'Particle', blend = 'Transparent', _texture = 'Assets/ui/icons/Heart.png', _hardness = 0.99, _daylight = 0,
}
