Sound { level = -38, Steps.Soil() }
