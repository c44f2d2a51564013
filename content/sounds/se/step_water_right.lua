Sound { level = -39, Steps.Water():Speed(1.06) }
