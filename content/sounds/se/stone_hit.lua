-- A rock that doesn't give in yet.
Sound { level = -33, Knock(410, 0.01) * 0.7 + Crunch(0.08, 1800, 150) * 0.7 }
