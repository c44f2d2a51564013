-- The can is dipped and comes up full.
Sound {
	level = -33,
	Splash(0.35, 900) * 1.6 + Scatter(0.6, 30, Drop(260, 0.03), Drop(330, 0.025), Drop(430, 0.02)):At(0.1) * 0.6,
}
