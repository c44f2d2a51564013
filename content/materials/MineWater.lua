Material 'MineWater' {
	shader = 'Water', blend = 'Transparent', order = -2, _color = '#FFFFFF90', _flow = {0.05, 0.03},
	_foamColor = '#9FE0E0', _reflectionColor = '#305868',
}
