-- The cork goes in.
Sound { level = -31, Sine(0.1, { 320, 560 }):Strike(0.006, 0.014) + Knock(760, 0.008):At(0.06) * 0.4 }
