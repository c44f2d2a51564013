-- A little happiness.
Sound { level = -31, Run(MusicBox, 0.07, { "G5", "B5" }) }
