-- Two blades and a lot of wool.
local function Snip() return Noise(0.05):Band(3400, 1.5):Strike(0.012, 0.006) + Knock(1500, 0.004):At(0.035) * 0.25 end
Sound { level = -33, Snip() + Snip():At(0.17) + Snip():At(0.34) * 0.9 }
