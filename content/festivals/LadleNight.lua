-- The story's end, on the square: the stars go back up before witnesses.
return {
	hours = {18, 24}, ground = {-44, -3, 17, 9}, music = 'BGM_017', sounds = 'ENV_015',
	counter = 'after_Flag_1076', over = 11, -- days since the feast was agreed; the story has been told
	host = 'Eventide', ceremony = 10003, -- who begins the beat, and its event
	decor = {
		{ 'Lanterns', -50, -8.4, 6 }, { 'Lanterns', -37.8, -8.6, -6 }, { 'Feast', -49.4, 1 }, { 'Feast', -37.6, 1 },
	},
	lit = { { 'Ladder', -44, -5 }, { 'Brazier', -46.4, -7.2 }, { 'Brazier', -41.6, -7.2 } },
	guests = {
		Eventide = {-45, -4.6, 20}, Tick = {-46.2, -5.6, 20},
		Cross = {-45.4, -6.2, 10}, Blot = {-48.2, 0, 0}, Pell = {-42.6, -5.6, -10},
		Bruna = {-46.4, -3.8, 50}, Rosalba = {-47.2, -2.8, 60}, Winnie = {-47.4, -1.6, 70},
		Eskil = {-41.4, -4.6, -40}, Maud = {-40.6, -3.6, -50}, Ulf = {-39.8, -5.4, -40},
		Toni = {-40.55, -2.2, -70}, Midge = {-43.35, -6.1, 0}, Osbert = {-39.4, -3.4, -50},
		Trudy = {-38.4, -2.4, -60}, Caspar = {-50, 0, 0}, Ivo = {-48.8, -4, 50},
		Hedda = {-50.2, -3, 60}, Gregor = {-49, -2.4, 60}, Dorrit = {-38.2, -4.8, -40},
		Felix = {-48.4, -6.6, 30}, Nils = {-37, -3.6, -50}, Paloma = {-38.4, 0, -20},
		Otto = {-46.9, 1.4, 20},
	},
}
