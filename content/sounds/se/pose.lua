-- Ta-da!
Sound { level = -28, Run(Marimba, 0.09, { "G4", "G4", "D5" }) + Run(Bell, 0.01, { "G5", "B5", "D6" }):At(0.18) * 0.5 }
