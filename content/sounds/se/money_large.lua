-- A purse that jingles before it closes.
local function Coin(hertz)
	return Sine(0.4, hertz):Strike(0.001, 0.035) + Sine(0.3, hertz * 1.51):Strike(0.001, 0.025) * 0.5
end
Sound {
	level = -30,
	Coin(2350) + Coin(2960):At(0.05) + Coin(2640):At(0.1) * 0.7 + Coin(3520):At(0.16) * 0.8 + Coin(3140):At(0.24) * 0.5
		+ Thud(140, 0.02):At(0.3) * 0.3,
}
