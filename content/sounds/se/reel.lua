-- A ratchet, twenty teeth a second.
local tooth = Noise(0.008):Band(2700, 2):Strike(0.001, 0.002) + Knock(1100, 0.003) * 0.2
local teeth = tooth
for i = 1, 19 do teeth = teeth + tooth:At(i * 0.05) * (0.8 + 0.2 * (i % 2)) end
Sound { level = -37, loop = 1, teeth }
