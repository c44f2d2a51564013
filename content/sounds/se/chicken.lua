-- Buk, buk, bukaaw.
local function Buk(hertz, seconds)
	return Voice(seconds, { hertz, hertz * 1.35, hertz }, { 900, 1300, 900 }, 0.2):Shape { 0, 1, 0.6, 0 }
end
Sound { level = -31, Buk(370, 0.07) + Buk(380, 0.07):At(0.17) + Buk(430, 0.24):At(0.36) }
