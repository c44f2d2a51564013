-- Oh! Something has noticed us, or the ground has gone.
Sound { level = -29, Run(Marimba, 0.045, { "C5", "F#5", "C6" }) + Sine(0.16, { 500, 1100 }):Strike(0.01, 0.03) * 0.25 }
