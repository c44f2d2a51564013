Sound { level = -39, Steps.Cloth():Speed(1.06) }
