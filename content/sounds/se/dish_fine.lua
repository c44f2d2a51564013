-- A dish that turned out well.
Sound { level = -30, Knock(1150, 0.02) * 0.2 + Run(MusicBox, 0.07, { "E5", "G#5", "B5" }):At(0.03) }
