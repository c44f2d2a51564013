-- A warm night: two crickets near by, and many far away.
local function Chirp(hertz) return (Sine(0.22, hertz) * (Sine(0.22, 32) * 0.5 + 0.5)):Shape { 0, 1, 1, 0.6, 0 } end
local function Near(hertz, gap)
	local song = Chirp(hertz)
	local chirp = song
	for i = 1, math.floor(16 / gap) - 1 do song = song + chirp:At(i * gap) end
	return song
end
local function Far() return Scatter(16, 14, Chirp(4300), Chirp(4550), Chirp(4100)):Room(1.2, 0.4) * 0.12 end
Sound { level = -40, loop = 16, Near(4180, 0.8) * 0.5 + Far(), Near(4420, 1) * 0.4 + Far() }
