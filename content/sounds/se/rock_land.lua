-- And lands beside us.
Sound { level = -28, (Thud(90, 0.035) * 0.3 + Knock(210, 0.016) * 0.3 + Crunch(0.35, 1100, 340)):Room(1.1, 0.18) }
