-- A night full of shooting stars, as it would sound if one could hear it.
local function Star(name) return MusicBox(Hertz(name), 0.1, 0.5) end
local function Side()
	return Scatter(18, 1.1, Star "D6", Star "E6", Star "A6", Star "B6", Star "D7"):Room(2.4, 0.6) * 0.5
		+ (Sine(18, 293.5) + Sine(18, 440) * 0.6) * 0.06
end
Sound { level = -38, loop = 18, Side(), Side() }
