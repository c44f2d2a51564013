Material 'FallingLeaf' {
	shader = 'Particle', blend = 'Transparent', _texture = 'Assets/effects/pictures/Leaf.png', _hardness = 0.99,
	_near = 4,
}
