-- A latch, and a hinge that has been oiled.
Sound { level = -33, Knock(480, 0.006) * 0.25 + Sweep(0.4, { 300, 520, 420 }):At(0.05) * 0.6 + Thud(120, 0.02):At(0.07) * 0.2 }
