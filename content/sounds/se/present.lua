-- Paper rustles, a ribbon gives way, and oh!
Sound { level = -31, Crunch(0.3, 3000, 360) * 0.6 + Run(MusicBox, 0.06, { "C5", "E5", "G5", "C6" }, 0.2):At(0.28) }
