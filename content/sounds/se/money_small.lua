-- A coin or two.
local function Coin(hertz)
	return Sine(0.4, hertz):Strike(0.001, 0.035) + Sine(0.3, hertz * 1.51):Strike(0.001, 0.025) * 0.5
end
Sound { level = -32, Coin(2640) + Coin(3140):At(0.06) * 0.8 }
