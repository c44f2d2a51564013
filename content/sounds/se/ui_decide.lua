-- Yes: two kalimba tongues, a fifth apart.
Sound { level = -29, Run(Kalimba, 0.06, { "G5", "D6" }) }
