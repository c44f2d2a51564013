-- The last fibres give way, slowly, then all at once.
Sound {
	level = -29,
	Scatter(0.7, 26, Knock(240, 0.012), Knock(330, 0.008), Knock(180, 0.016)):Shape { 0.2, 0.5, 1, 0.6 }
		+ Sweep(1.1, { 300, 500, 900 }):At(0.3) * 0.5,
}
