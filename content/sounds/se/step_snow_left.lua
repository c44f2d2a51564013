Sound { level = -38, Steps.Snow() }
