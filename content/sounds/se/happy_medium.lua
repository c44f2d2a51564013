-- Happiness.
Sound { level = -30, Run(MusicBox, 0.07, { "G5", "B5", "D6" }) }
