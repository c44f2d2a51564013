-- The axe meets old, wet wood.
Sound { level = -32, Thud(150, 0.02) * 0.5 + Knock(210, 0.014) * 0.5 + Noise(0.05):Band(900, 0.8):Strike(0.002, 0.01) * 0.7 }
