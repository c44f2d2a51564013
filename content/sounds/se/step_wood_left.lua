Sound { level = -38, Steps.Wood() }
