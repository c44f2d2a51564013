Sound { level = -39, Steps.Snow():Speed(1.06) }
