-- A small bird says its name.
local function Peep(from, to, seconds) return Sine(seconds, { from, to }):Shape { 0, 1, 0.7, 0 } end
Sound {
	level = -34,
	Peep(3100, 3700, 0.07) + Peep(3900, 3000, 0.09):At(0.11) + Peep(3100, 3600, 0.06):At(0.24)
		+ Peep(3800, 3300, 0.12):At(0.33),
}
