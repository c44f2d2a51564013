-- The floor gives way.
Sound {
	level = -29,
	(Crunch(0.5, 700, 320) + Thud(90, 0.04):At(0.08) * 0.2 + Sweep(0.7, { 900, 250 }):At(0.1) * 0.6):Room(1.1, 0.2),
}
