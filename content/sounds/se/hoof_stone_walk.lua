Sound { level = -37, Steps.Stone():Speed(0.8) }
