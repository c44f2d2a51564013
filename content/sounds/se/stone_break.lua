-- It does.
Sound {
	level = -30,
	Knock(300, 0.016) + Thud(110, 0.03) * 0.6
		+ Scatter(0.35, 45, Knock(520, 0.007), Knock(690, 0.005), Knock(430, 0.008)):At(0.03) * 0.8
		+ Crunch(0.3, 1500, 260) * 0.8,
}
