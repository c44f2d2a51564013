Sound { level = -38, Steps.Water() }
