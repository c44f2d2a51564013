-- A sickle sweeps through grass.
Sound { level = -32, Sweep(0.2, { 1200, 3400, 2000 }) + Crunch(0.12, 2800, 260):At(0.07) * 0.9 }
