Sound { level = -39, Steps.Soil():Speed(1.06) }
