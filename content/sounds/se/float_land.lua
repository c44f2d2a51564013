-- The float meets the water.
Sound { level = -34, Drop(420, 0.025) + Splash(0.25, 1300) * 0.4 }
