-- It pulls away, water everywhere.
Sound { level = -31, Splash(0.7, 1100) + Sweep(0.6, { 600, 1500, 900 }) * 0.6 }
