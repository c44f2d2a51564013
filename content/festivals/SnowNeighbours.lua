-- On the bank of the Spoons, where each builds somebody else in snow.
return {
	season = 4, hours = {17, 23}, ground = {-59.5, 25, 12, 8},
	sign = {-59.5, 25.6}, music = 'BGM_014', sounds = 'ENV_015',
	decor = {
		{ 'SnowNeighbour_1', -59.6, 22.8 },
		{ 'SnowNeighbour_2', -61.9, 22.8, 10 },
		{ 'SnowNeighbour_3', -64.4, 23.4, 25 },
		{ 'SnowNeighbour_4', -57.5, 22.8, -10 },
		{ 'SnowNeighbour_5', -54.4, 22.8, -20 },
		{ 'SnowNeighbour_6', -64.6, 26.4, 40 },
		{ 'Lanterns', -62.2, 21.8 },
		{ 'Lanterns', -56.8, 21.8 },
		{ 'Brazier', -61.4, 27.4 },
		{ 'Feast', -56.4, 29 },
	},
	guests = {
		Pell = {-60.6, 23.8, 10}, Midge = {-58.4, 23.8, -10}, Toni = {-57.4, 24.8, -30},
		Ulf = {-63.4, 23.4, 20}, Winnie = {-62.4, 24.4, 20}, Trudy = {-63.6, 25, 40},
		Osbert = {-63.4, 27.2, 50}, Maud = {-62.6, 28.4, 40}, Nils = {-55.8, 23.4, -20},
		Eskil = {-64.4, 29.4, 40}, Paloma = {-63.2, 29.8, 30}, Rosalba = {-57, 28, 0},
		Caspar = {-55.6, 28, 0}, Hedda = {-65.6, 24.6, 50}, Gregor = {-65.4, 28, 50},
		Bruna = {-61.6, 20.8, 0}, Ivo = {-62.8, 20.8, 10}, Dorrit = {-58.4, 20.8, 0},
		Felix = {-55.4, 20.8, -20}, Otto = {-54.2, 26, -60},
	},
}
