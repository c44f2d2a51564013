-- Baa, with the wobble that every lamb learns first.
local wobble = Sine(0.75, 11) * 14 + 268
Sound { level = -30, (Voice(0.75, wobble, { 620, 820, 760 }) * (Sine(0.75, 11) * 0.3 + 0.7)):Shape { 0, 1, 0.9, 0.7, 0 } }
