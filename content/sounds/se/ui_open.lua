-- A window folds open.
Sound { level = -31, Run(Kalimba, 0.045, { "G4", "B4", "D5" }) + Sweep(0.22, { 500, 1400 }) * 0.35 }
