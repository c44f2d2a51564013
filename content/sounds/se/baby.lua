-- A baby wants something, and soon.
local function Wah(hertz)
	return Voice(0.55, { hertz, hertz * 1.2, hertz * 1.1, hertz * 0.9 }, { 700, 1200, 1000, 650 }, 0.05):Shape {
		0, 0.9, 1, 0.6, 0,
	}
end
Sound { level = -31, Wah(400) + Wah(420):At(0.75) }
