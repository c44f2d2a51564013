Sound { level = -37, Steps.Soil():Speed(0.8) }
