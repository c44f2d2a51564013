-- Heard with every step of a cursor, so hardly more than a fingertip on wood.
Sound { level = -38, Sine(0.12, Hertz "D6"):Strike(0.002, 0.012) + Knock(620, 0.005) * 0.25 }
