-- A quiet room with a clock in it.
local tick, tock = Knock(1250, 0.005), Knock(1050, 0.006)
local clock = tick + tock:At(1)
local pair = clock
for i = 1, 5 do pair = pair + clock:At(i * 2) end
Sound { level = -44, loop = 12, pair + Noise(14):Low(200):Fade(2, 2) * 0.1, pair * 0.6 + Noise(14):Low(200):Fade(2, 2) * 0.1 }
