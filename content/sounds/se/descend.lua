-- Down we go: feet on a ladder, fading.
local rung = Knock(230, 0.014) + Thud(130, 0.016) * 0.4
Sound { level = -32, (rung + rung:At(0.2) * 0.7 + rung:At(0.4) * 0.45 + rung:At(0.6) * 0.25):Room(1.1, 0.2) }
