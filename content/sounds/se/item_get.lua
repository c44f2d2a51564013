-- Something goes into the bag.
Sound { level = -31, Run(Marimba, 0.05, { "D5", "A5" }) + Noise(0.05):Band(700, 0.7):Strike(0.004, 0.01) * 0.3 }
