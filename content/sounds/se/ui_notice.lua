-- By the way!
Sound { level = -31, Run(MusicBox, 0.08, { "A5", "E6" }, 0.2) }
