-- Two notes on a reed flute: every animal within earshot looks up.
Sound { level = -28, (Ocarina(Hertz "A5", 0.22, 0.8) + Ocarina(Hertz "D6", 0.55, 0.9):At(0.2)):Room(1, 0.18) }
