-- On the beach, with Dorrit's fireworks over the sea.
return {
	season = 2, hours = {19, 23}, ground = {-27, 47.5, 17, 7}, sign = {-22, 49}, music = 'BGM_014', sounds = 'ENV_016',
	decor = {
		{ 'Feast', -31.4, 48.4 },
		{ 'Feast', -21.4, 48.4 },
		{ 'Lanterns', -29.4, 43.6 },
		{ 'Lanterns', -21.6, 44.2 },
		{ 'Crate_1', -27.8, 49.6 },
	},
	unspent = { { 'Rockets', -27.8, 49.6 } },
	lit = {
		{ 'Sparkler_1', -34.4, 49.8 },
		{ 'Sparkler_2', -24.4, 49.8 },
		{ 'Sparkler_3', -18.4, 49.6 },
		{ 'Fireworks', -27, 68 },
	},
	guests = {
		Pell = {-27, 45.2, 0}, Dorrit = {-28.6, 49.2, 60}, Midge = {-28.4, 47.4, 20},
		Rosalba = {-30.2, 47.4, 0}, Caspar = {-31.4, 47.4, 0}, Gregor = {-32.6, 47.4, 0},
		Hedda = {-33.8, 48, 50}, Toni = {-26.3, 45.4, -10}, Ulf = {-28.6, 44.9, 10},
		Winnie = {-30, 44.9, 10}, Felix = {-33.2, 45, 30}, Trudy = {-22.6, 47.4, 0},
		Osbert = {-21.4, 47.4, 0}, Maud = {-20.2, 47.4, 0}, Bruna = {-23, 45, 0},
		Ivo = {-21.6, 45, 0}, Nils = {-23.9, 47.8, -20}, Eskil = {-19, 48.2, -40},
		Paloma = {-20, 45, -20}, Otto = {-34.6, 46.6, 60},
	},
}
