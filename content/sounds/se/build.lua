-- Two nails.
local blow = Knock(640, 0.012) * 0.6 + Knock(260, 0.016) * 0.5
Sound { level = -32, blow + (blow * 0.8):Speed(1.06):At(0.24) + (blow * 0.9):Speed(1.12):At(0.48) }
