-- Rockets over the sea, some way off: a whistle, a soft bang, and its crackle.
local function Rocket(at, hertz)
	local whistle = Sine(0.7, { hertz * 14, hertz * 24 }):Shape { 0, 1, 0.4, 0 } * 0.025
	local bang = Noise(1.2):Low(hertz * 4, 0.7):Strike(0.004, 0.14) + Thud(hertz, 0.1)
	local crackle = Scatter(1.1, 26, Noise(0.02):Band(2800, 1):Strike(0.001, 0.004)):Shape { 0.3, 1, 0.4, 0 } * 0.25
	return (whistle + bang:At(0.8) + crackle:At(1.1)):At(at)
end

Sound {
	level = -34, loop = 12,
	(Rocket(0, 70) + Rocket(2.1, 88) + Rocket(3, 62) + Rocket(5.8, 78) + Rocket(8.2, 95) + Rocket(9.4, 66)):Room(1.8, 0.35),
}
