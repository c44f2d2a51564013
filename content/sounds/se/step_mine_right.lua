Sound { level = -39, Steps.Mine():Speed(1.06) }
