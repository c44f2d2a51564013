-- Steel bites into a living trunk.
Sound { level = -31, Knock(290, 0.022) + Thud(140, 0.025) * 0.6 + Noise(0.04):Band(1700, 0.8):Strike(0.002, 0.007) * 0.7 }
