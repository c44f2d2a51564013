Sound { level = -38, Steps.Stone() }
