-- The referee: one long breath through a wooden whistle.
local pea = Sine(0.6, 26) * 50 + 1950
Sound { level = -30, (Sine(0.6, pea) + Noise(0.6):Band(1950, 4) * 0.4):Shape { 0, 1, 0.9, 0.9, 0 } }
