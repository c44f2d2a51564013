Sound { level = -34, Steps.Soil():Speed(0.9) + Thud(95, 0.018) * 0.15 }
