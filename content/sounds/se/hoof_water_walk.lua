Sound { level = -37, Steps.Water():Speed(0.8) }
