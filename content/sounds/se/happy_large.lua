-- Great happiness.
Sound { level = -28, Run(MusicBox, 0.07, { "G5", "B5", "D6", "G6" }) + Run(Bell, 0.07, { "D5", "G5", "B5" }):At(0.14) * 0.4 }
