-- The window folds up again.
Sound { level = -33, Run(Kalimba, 0.045, { "D5", "B4", "G4" }) + Sweep(0.2, { 1300, 500 }) * 0.35 }
