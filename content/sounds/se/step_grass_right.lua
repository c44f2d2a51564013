Sound { level = -39, Steps.Grass():Speed(1.06) }
