-- Three bites into an apple.
local function Bite() return Crunch(0.1, 2300, 420) + Thud(240, 0.01) * 0.15 end
Sound { level = -33, Bite() + Bite():At(0.22) * 0.8 + Bite():At(0.42) * 0.6 }
