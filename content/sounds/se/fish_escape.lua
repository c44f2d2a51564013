-- A splash, a slack line, and a sigh.
Sound { level = -31, Splash(0.4, 1000) + Run(Marimba, 0.13, { "E4", "C4" }):At(0.2) * 0.6 }
