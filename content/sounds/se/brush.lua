-- Bristles through a thick coat.
Sound { level = -35, Sweep(0.34, { 700, 1500, 900 }) + Sweep(0.34, { 800, 1600, 900 }):At(0.42) * 0.9 }
