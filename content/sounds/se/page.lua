-- A page is turned.
Sound { level = -36, Noise(0.22):Band({ 1700, 3200, 2300 }, 0.7):Shape { 0, 0.4, 1, 0.2, 0.5, 0 } }
