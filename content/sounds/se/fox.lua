-- A hoarse little bark.
local function Yap(hertz)
	return Voice(0.13, { hertz, hertz * 1.3, hertz * 0.8 }, { 900, 1500, 800 }, 0.5):Shape { 0, 1, 0.5, 0 }
end
Sound { level = -31, Yap(540) + Yap(570):At(0.2) * 0.8 }
