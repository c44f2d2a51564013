-- Over: two short ones and a long one.
local function Blow(seconds)
	return (Sine(seconds, Sine(seconds, 26) * 50 + 1950) + Noise(seconds):Band(1950, 4) * 0.4):Shape { 0, 1, 0.9, 0.9, 0 }
end
Sound { level = -30, Blow(0.16) + Blow(0.16):At(0.24) + Blow(0.7):At(0.48) }
