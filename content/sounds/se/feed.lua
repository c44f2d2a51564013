-- Feed falls into a trough.
Sound { level = -33, Crunch(0.4, 1300, 420):Shape { 0.4, 1, 0.6, 0 } + Thud(150, 0.02) * 0.25 }
