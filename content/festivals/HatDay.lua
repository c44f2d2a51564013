-- On the Green, where everybody wears their garden.
return {
	season = 1, hours = {10, 18}, ground = {30, 16.5, 13, 9},
	sign = {30, 13.5}, music = 'BGM_013', sounds = 'ENV_015',
	decor = {
		{ 'Maypole', 29.5, 13 },
		{ 'Bunting', 26, 10.8, 8 },
		{ 'Bunting', 34.6, 10.8, -8 },
		{ 'Feast', 26.2, 21 },
		{ 'HatStand_1', 23.8, 13.4 },
		{ 'HatStand_4', 23.4, 17.6 },
		{ 'HatStand_5', 36.8, 14.4 },
		{ 'HatStand_7', 36.6, 18.6 },
	},
	guests = {
		Pell = {29.5, 15, 0}, Midge = {28.2, 15.2, 20}, Toni = {31.2, 15.4, -20},
		Trudy = {26.8, 13.8, 30}, Osbert = {25.6, 14.2, 40}, Maud = {24.8, 15.2, 50},
		Caspar = {26.9, 20, 0}, Rosalba = {25.5, 20, 0}, Hedda = {32.6, 13.6, -20},
		Gregor = {34.1, 13.8, -30}, Ivo = {35.2, 15, -50}, Bruna = {35.4, 16.4, -60},
		Dorrit = {25.2, 17.2, 50}, Felix = {26.2, 16.8, 30}, Ulf = {28.3, 12.7, 20},
		Winnie = {33.4, 16.4, -40}, Nils = {34.4, 18.6, -40}, Eskil = {35.2, 20, -50},
		Paloma = {33.8, 20.4, -20}, Otto = {24, 20.5, 45},
	},
}
