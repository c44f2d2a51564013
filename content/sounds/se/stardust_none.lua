-- Nothing came today.
Sound { level = -32, Run(Kalimba, 0.16, { "D5", "B4" }) }
