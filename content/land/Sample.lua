-- The ground of Scenes/samples/LookSample.lua: a meadow below a hill, a brook, and two ways that meet.
Land {
	box = {-36, -36, 36, 18},
	Level { box = {-50, -50, 50, -24}, height = 3, edge = 10, hills = 2 },
	Open { box = {-30, -14, 30, 18} },
	Water { line = {{-16, -14}, {-8, -5}, {-9, 18}}, width = 3, height = -0.4, flow = 0.5, round = 6 },
	Path { line = {{0, 18}, {0.5, 0}, {-2, -14}}, width = 1.8 },
	Path { line = {{0.5, 1}, {5, 0}, {5, -3}}, width = 1.2 },
	Bare { box = {2.5, -7, 7.5, -3}, shade = 0.6 },
}
