-- Leaves far above, a cuckoo further still.
local cuckoo = (Sine(0.22, 690):Shape { 0, 1, 0.8, 0 } + Sine(0.3, 550):Shape { 0, 1, 0.8, 0 }:At(0.32)):Room(1.8, 0.5) * 0.12
local function Side(gusts) return Noise(22):Band(gusts, 0.6):Fade(2, 2) * 0.5 + Crunch(20, 2600, 60) * 0.15 end
local calls = cuckoo:At(5) + cuckoo:At(6.4) + cuckoo:At(7.8)
Sound {
	level = -38, loop = 20,
	Side { 1300, 1900, 1500, 2100, 1300 } + calls,
	Side { 1400, 1600, 2100, 1500, 1400 } + calls * 0.5,
}
