-- Waves come in, think about it, and go.
local function Wave() return Noise(7):Band({ 400, 1300, 900, 500 }, 0.5):Shape { 0, 0.3, 1, 0.5, 0.25, 0.1, 0 } end
local function Side() return Wave() + Wave():At(5.6) * 0.8 + Wave():At(11) + Noise(18):Low(300):Fade(2, 2) * 0.15 end
Sound { level = -36, loop = 16, Side(), Side() }
