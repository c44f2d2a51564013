-- Two thirds.
Sound { level = -28, Run(MusicBox, 0.09, { "D5", "G5", "B5", "D6" }):Room(1.2, 0.25) }
