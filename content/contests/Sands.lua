Land { box = {-24, -16, 200, 64}, height = 2,
	Open { box = {-14, -10, 192, 13} },
	Sand { box = {-40, -8, 220, 70} },
	Water { box = {-40, 14, 220, 80}, height = 1.5, bank = 3, depth = 1.5 },
}
