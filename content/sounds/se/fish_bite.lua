-- Now!
Sound { level = -28, Drop(300, 0.03) + Splash(0.3, 900) * 0.5 + Run(Marimba, 0.05, { "E5", "A5" }) * 0.6 }
