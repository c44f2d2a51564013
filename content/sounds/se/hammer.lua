-- Steel on rock, dull rather than ringing.
Sound {
	level = -31,
	Knock(520, 0.012) * 0.8 + Thud(160, 0.018) * 0.5 + Sine(0.3, 2210):Strike(0.001, 0.03) * 0.07
		+ Crunch(0.1, 2100, 120) * 0.6,
}
