-- Who comes to the contests besides the player: Mayor Pell at her desk, the three rivals, and trippers who look on.
-- The villagers' places are like those of people/village/Places.lua, with what they do there; they set out at `from`.
-- A tripper has a character, x, z, the yaw that they face, and a tree. Nobody stands within reach of whoever rings the
-- bell, since a pad's button would go to them, nor so near to another that their remarks would cover one another.
local SOUTH, EAST = 0, 270

return {
	{
		id = 'Judging', calendar = 'Tournament_00', from = 740, till = 1610,
		people = {
			Pell = { -47, -8.7, SOUTH, via = { -44, -8.2 }, does = 'Declaims' },
			Osbert = { -44.8, -5.5, EAST, does = 'Appraises' },
			Rosalba = { -41.9, -3.7, EAST, does = 'Appraises' },
			Bruna = { -40.9, -8, EAST, does = 'Chats' },
		},
		trippers = {
			{ 'Mb_adl_M_02_02', -37, -3.6, 290, 'Worry' },
			{ 'Mb_adl_W_02_02', -37.4, -4.9, 280, 'Idoling_W' },
		},
	},
	{
		id = 'Fishing', calendar = 'Tournament_01', from = 640, till = 1230,
		people = {
			Pell = { -16.3, 43.2, SOUTH, via = { -15, 43.9 }, does = 'Declaims' },
			Eskil = { -27.6, 50.3, SOUTH, does = 'Fishes' },
			Nils = { -21.6, 50.3, SOUTH, does = 'Fishes' },
			Midge = { -17.2, 50.2, SOUTH, does = 'Fishes' },
		},
		trippers = {
			{ 'Mb_adl_M_02_02', -11.9, 46.1, 0, 'Idoling_M' },
			{ 'Mb_adl_W_02_02', -12.4, 47.5, 340, 'Think' },
			{ 'Mb_kid_M_01_01', -11.4, 47.7, 330, 'Idoling_M' },
		},
	},
	{
		id = 'Race', calendar = 'Tournament_02', from = 740, till = 1610,
		people = {
			Pell = { -13.4, 22.8, SOUTH, does = 'Declaims' },
			Trudy = { -16.6, 19.8, SOUTH, does = 'Chats' },
			Ivo = { -18.8, 22.8, SOUTH, does = 'Stands' },
			Toni = { -21.5, 19.8, SOUTH, does = 'Chats' },
		},
		trippers = {
			{ 'Mb_adl_M_02_02', -4.4, 22.8, 0, 'Idoling_M' },
			{ 'Mb_adl_W_02_02', -3, 22.9, 20, 'Idoling_W' },
		},
	},
}
