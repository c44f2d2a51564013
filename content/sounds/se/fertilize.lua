-- Crumbs of compost, and the soil is thankful.
Sound { level = -32, Crunch(0.25, 900, 320) + Run(Kalimba, 0.08, { "D5", "G5" }):At(0.16) * 0.35 }
