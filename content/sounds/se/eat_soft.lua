-- A spoonful of something soft.
local function Bite() return Noise(0.09):Band({ 500, 900 }, 1):Strike(0.02, 0.014) + Drop(310, 0.008) * 0.2 end
Sound { level = -34, Bite() + Bite():At(0.24) * 0.8 + Bite():At(0.46) * 0.6 }
