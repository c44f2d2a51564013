Sound { level = -39, Steps.Stone():Speed(1.06) }
