-- Sand that travels.
local function Side(gusts) return (Noise(22):Band(gusts, 1.6) + Noise(22):Band(3800, 0.8) * 0.12):Fade(2, 2) end
Sound { level = -37, loop = 20, Side { 260, 340, 290, 400, 260 }, Side { 270, 300, 380, 310, 270 } }
