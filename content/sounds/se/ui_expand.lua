-- The bag grows: one size up, step by step.
Sound { level = -28, Run(MusicBox, 0.07, { "G4", "B4", "D5", "G5", "B5" }) + Sweep(0.4, { 300, 1800 }) * 0.3 }
