Land { box = {-24, -16, 200, 48}, height = 2,
	Level { box = {-40, 26, 220, 60}, height = 9, edge = 9, hills = 3 },
	Open { box = {-14, -10, 192, 24} },
	Path { line = {{-14, 0}, {192, 0}}, width = 8.4 },
}
