-- The crown meets the ground: a thump within a rush of leaves.
Sound {
	level = -27,
	Thud(85, 0.04) * 0.3 + Noise(0.7):Band({ 2200, 1200 }, 0.5):Strike(0.04, 0.08) * 1.2 + Crunch(0.6, 2000, 200) * 0.7,
}
