-- Three gulps.
local function Gulp(hertz) return Sine(0.12, { hertz, hertz * 1.7 }):Strike(0.015, 0.016) end
Sound { level = -33, Gulp(210) + Gulp(230):At(0.23) + Gulp(250):At(0.46) }
