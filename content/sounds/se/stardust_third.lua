-- The bottle is a third full.
Sound { level = -29, Run(MusicBox, 0.09, { "D5", "G5", "A5" }):Room(1.2, 0.25) }
