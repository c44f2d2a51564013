-- A fair on the square. Everything is weighed, and so is the mayor.
return {
	season = 3, hours = {10, 18}, ground = {-44, -3, 17, 9}, sign = {-38, -4}, music = 'BGM_015', sounds = 'ENV_015',
	decor = {
		{ 'Scales', -44, -6.6 },
		{ 'Bunting', -50.5, -8.6, 6 },
		{ 'Bunting', -37.8, -8.8, -6 },
		{ 'Feast', -49.4, 1 },
		{ 'Bale', -35.6, 0.6, 20 },
		{ 'Pumpkin_2', -47.4, -7.6 },
		{ 'Pumpkin_1', -46.8, -6.6 },
		{ 'Pumpkin_3', -40.4, -7.9 },
		{ 'Pumpkin_1', -37, 1 },
		{ 'Pumpkin_2', -38.2, 1.2 },
		{ 'Sack', -36.2, -6.4 },
	},
	guests = {
		Pell = {-42.55, -6.5, 0}, Dorrit = {-44.2, -5.4, 10}, Midge = {-41.2, -5.2, -30},
		Osbert = {-46, -5, 30}, Trudy = {-46.6, -3.6, 50}, Maud = {-48.6, -3.8, 40},
		Felix = {-40, -5.8, -30}, Toni = {-40.4, -3.6, -50}, Bruna = {-38.4, -4.6, -40},
		Ivo = {-37.2, -4.2, -40}, Rosalba = {-48.8, 0, 0}, Caspar = {-50.2, 0, 0},
		Gregor = {-50.2, -3.6, 50}, Hedda = {-51.2, -2.6, 60}, Ulf = {-49, -7.4, 30},
		Winnie = {-47, -1.4, 50}, Nils = {-38.8, -0.4, -30}, Eskil = {-37.4, -0.6, -30},
		Paloma = {-36.4, -2.6, -50}, Otto = {-46.9, 1.4, 20},
	},
}
