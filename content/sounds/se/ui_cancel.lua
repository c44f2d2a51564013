-- Back: the same two tongues, the other way round and lower.
Sound { level = -31, Run(Kalimba, 0.06, { "D5", "G4" }) }
