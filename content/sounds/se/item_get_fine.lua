-- Something good goes into the bag.
Sound { level = -30, Run(Marimba, 0.05, { "D5", "A5" }) + Run(Bell, 0.06, { "D6", "F#6" }):At(0.1) * 0.5 }
