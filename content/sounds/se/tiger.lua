-- A large cat clears its throat.
local roll = Sine(0.9, 31) * 0.4 + 0.6
Sound { level = -30, (Voice(0.9, { 120, 165, 130, 95 }, { 420, 800, 420 }, 0.6) * roll):Shape { 0, 1, 0.8, 0.4, 0 } }
