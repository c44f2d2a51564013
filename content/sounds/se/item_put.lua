-- Put down on wood.
Sound { level = -35, Sweep(0.12, { 1100, 500 }) * 0.6 + (Thud(160, 0.018) * 0.5 + Knock(260, 0.012) * 0.3):At(0.08) }
