-- Wind over open fields.
local function Side(gusts)
	return (Noise(22):Band(gusts, 1.1) + Noise(22):Band(1700, 0.6) * 0.08):Fade(2, 2)
end
Sound { level = -36, loop = 20, Side { 320, 480, 380, 560, 340, 430, 320 }, Side { 340, 420, 520, 390, 540, 360, 340 } }
