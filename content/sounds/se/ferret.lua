-- It chuckles.
local function Dook(hertz) return Voice(0.05, { hertz, hertz * 1.5 }, { 800, 1300 }, 0.3):Shape { 0, 1, 0 } end
Sound { level = -34, Dook(480) + Dook(520):At(0.09) + Dook(560):At(0.18) + Dook(500):At(0.27) }
