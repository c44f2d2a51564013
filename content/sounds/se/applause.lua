-- Everyone who came, clapping.
local clap = Noise(0.03):Band(1300, 1.2):Strike(0.001, 0.005)
Sound {
	level = -32,
	Scatter(2.2, 75, clap, clap:Speed(1.15), clap:Speed(0.88),
		clap:Speed(1.3)):Shape { 0.3, 1, 1, 0.8, 0.5, 0 }:Room(0.9, 0.2),
}
