Sound { level = -37, Steps.Grass():Speed(0.8) }
