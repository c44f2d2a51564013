-- A camera with a soft spring.
Sound {
	level = -35,
	Knock(900, 0.004) * 0.5 + Noise(0.03):Band(2600, 1):Strike(0.002, 0.006) + (Knock(700, 0.005) * 0.5):At(0.09),
}
