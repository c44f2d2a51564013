-- The mill turns: a wheel, a belt, and grain between stones. One turn lasts two seconds.
local tick = Knock(330, 0.01) * 0.4
Sound {
	level = -34, loop = 2,
	Noise(2.4):Band(420, 0.6):Fade(0.4, 0.4) * 0.9 + tick + tick:At(0.5) * 0.7 + tick:At(1) + tick:At(1.5) * 0.7
		+ Crunch(2, 1500, 90) * 0.5,
}
