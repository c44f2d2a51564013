-- A broom over boards: there and back.
Sound { level = -34, Sweep(0.28, { 1400, 2300 }) + Sweep(0.3, { 2100, 1300 }):At(0.33) * 0.9 }
