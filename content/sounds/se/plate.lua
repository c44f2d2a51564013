-- A plate is set on the table.
Sound { level = -34, Knock(1180, 0.018) * 0.4 + Thud(170, 0.016) * 0.4 + (Knock(1240, 0.01) * 0.15):At(0.07) }
