-- Woof, woof.
local function Woof(hertz)
	return Voice(0.16, { hertz, hertz * 1.4, hertz * 0.75 }, { 420, 850, 450 }, 0.3):Shape { 0, 1, 0.6, 0.2, 0 }
end
Sound { level = -30, Woof(230) + Woof(245):At(0.27) * 0.9 }
