-- Poof! Here.
Sound { level = -30, Noise(0.4):Band({ 900, 350 }, 0.5):Strike(0.01, 0.05) + Sine(0.2, { 240, 520 }):Strike(0.01, 0.03) * 0.3 }
