-- A crystal answers when one touches it.
Sound { level = -32, (Bell(Hertz "E6", 1, 0.8) + Bell(Hertz "B6", 1, 0.5):At(0.05)):Strike(0.001, 0.3):Room(1.4, 0.25) }
