-- Out of the water and into our arms.
Sound { level = -29, Splash(0.6, 900) + Run(Kalimba, 0.07, { "D5", "F#5", "A5", "D6" }):At(0.12) * 0.5 }
