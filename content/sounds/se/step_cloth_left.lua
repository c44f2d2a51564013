Sound { level = -38, Steps.Cloth() }
