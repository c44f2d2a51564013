-- Or on us.
Sound {
	level = -29,
	Thud(125, 0.03) * 0.6 + Noise(0.06):Band(700, 0.7):Strike(0.003, 0.012) * 1.2
		+ Sine(0.25, { 620, 430 }):Strike(0.01, 0.04) * 0.2,
}
