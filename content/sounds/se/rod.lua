-- The rod comes out of its sleeve.
Sound { level = -36, Sweep(0.25, { 700, 1900 }) + (Knock(820, 0.005) * 0.4):At(0.22) }
