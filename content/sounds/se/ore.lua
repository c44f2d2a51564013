-- Something in the rock has caught the light.
Sound { level = -31, Knock(480, 0.01) * 0.4 + Run(Bell, 0.06, { "A5", "E6", "A6" }, 0.15):At(0.04) * 0.7 }
