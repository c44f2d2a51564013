-- The rod bends, the line sings.
Sound { level = -33, Sweep(0.3, { 500, 1700, 900 }) + Sweep(0.7, { 2600, 1900 }):At(0.22) * 0.35 }
