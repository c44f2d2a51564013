Sound { level = -39, Steps.Wood():Speed(1.06) }
