-- Hands together, eyes closed. It goes on as long as the prayer does.
local function Hum(hertz, volume) return Sine(4, hertz) * volume end -- whole waves: the loop closes by itself
Sound {
	level = -33, loop = 4,
	Hum(293.75, 0.5) + Hum(440, 0.35) + Hum(587.5, 0.15)
		+ Scatter(4, 2, MusicBox(Hertz "A6", 0.1, 0.4), MusicBox(Hertz "D7", 0.1, 0.4)) * 0.3,
}
