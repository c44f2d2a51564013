-- The barn's bell.
Sound { level = -27, (Bell(Hertz "G5", 1, 0.9) + Bell(Hertz "G5", 1, 0.7):At(0.35)):Room(0.9, 0.12) }
