Sound { level = -38, Steps.Mine() }
