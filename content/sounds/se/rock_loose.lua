-- High above, something comes loose.
Sound {
	level = -34,
	(Scatter(0.5, 22, Knock(620, 0.006), Knock(480, 0.008), Knock(800, 0.005)) + Crunch(0.4, 1900, 120) * 0.6):Room(1.1, 0.25),
}
