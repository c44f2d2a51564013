-- The compost heap at work, if one listens closely.
Sound { level = -38, loop = 3, Scatter(3, 12, Drop(200, 0.025), Drop(290, 0.02)) * 0.5 + Crunch(3, 900, 40) * 0.6 }
