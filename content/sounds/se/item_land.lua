-- An item lands on the ground.
Sound { level = -37, Thud(150, 0.016) * 0.4 + Noise(0.06):Band(500, 0.7):Strike(0.004, 0.012) * 0.8 }
