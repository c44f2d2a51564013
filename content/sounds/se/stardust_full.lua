-- Full: it shines by itself.
Sound {
	level = -26,
	(Run(MusicBox, 0.09, { "D5", "G5", "B5", "D6", "G6" }, 0.4) + Run(Bell, 0.09, { "G4", "D5", "G5" }):At(0.36) * 0.5)
		:Room(1.6, 0.3),
}
