Sound { level = -38, Steps.Grass() }
