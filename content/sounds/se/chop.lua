-- A knife on a board: one onion, in a hurry.
local cut = Knock(520, 0.007) * 0.6 + Thud(190, 0.012) * 0.4 + Crunch(0.03, 2300, 300) * 0.4
Sound { level = -34, cut + cut:At(0.16) * 0.8 + cut:At(0.3) * 0.9 + cut:At(0.44) * 0.8 }
