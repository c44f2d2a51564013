-- A friendly nicker through soft nostrils.
local flutter = Sine(0.85, { 14, 11 }) * 0.45 + 0.55
Sound { level = -30, (Voice(0.85, { 330, 410, 340, 230 }, { 700, 900, 600 }, 0.35) * flutter):Shape { 0, 1, 0.8, 0.5, 0 } }
