-- A handful of seeds patters down.
Sound { level = -34, Scatter(0.3, 70, Drop(900, 0.004), Noise(0.01):Band(2300, 2):Strike(0.001, 0.003), Drop(620, 0.005)) }
