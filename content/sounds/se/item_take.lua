-- Out of the bag, into the hand.
Sound { level = -35, Sweep(0.16, { 600, 1500 }) + Sine(0.15, Hertz "A5"):Strike(0.003, 0.015):At(0.07) * 0.12 }
