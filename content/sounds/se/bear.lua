-- A deep grumble, more sleepy than angry.
local roll = Sine(1, 23) * 0.35 + 0.65
Sound { level = -29, (Voice(1, { 78, 92, 84, 70 }, { 260, 400, 320 }, 0.5) * roll):Shape { 0, 0.8, 1, 0.7, 0 } }
