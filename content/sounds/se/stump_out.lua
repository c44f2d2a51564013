-- Roots tear, and a stump comes free.
Sound { level = -29, Crunch(0.25, 700, 200) * 0.9 + Knock(170, 0.03):At(0.2) * 0.7 + Thud(90, 0.03):At(0.22) * 0.5 }
