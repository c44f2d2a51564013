-- A long complaint about nothing in particular.
local gargle = Sine(1, 17) * 0.3 + 0.7
Sound { level = -30, (Voice(1, { 128, 170, 150, 116 }, { 380, 620, 540, 360 }, 0.35) * gargle):Shape { 0, 0.8, 1, 0.8, 0 } }
