-- A heavy lid, and the breath of what was closed in.
Sound {
	level = -32,
	Knock(330, 0.01) * 0.4 + Voice(0.35, { 210, 250, 230 }, { 700, 900 }, 0.4):Shape { 0, 0.6, 1, 0 }:At(0.05) * 0.12
		+ Sweep(0.4, { 300, 800 }):At(0.1) * 0.6 + Thud(110, 0.025):At(0.42) * 0.3,
}
