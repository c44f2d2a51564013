-- The things that scenes put up, with their keys in StageObjectModel.
return {
	-- Courtship and the wedding: models/furniture/Keepsake.lua
	Den = 'Fn_npc_17_01', Dish = 'Fn_npc_18_01', Buns = 'Fn_npc_19_01', Birds = 'Fn_npc_20_01', Bench = 'Fn_npc_21_01',
	Boat = 'Fn_npc_22_01', Flop = 'Fn_nsi_03_01', Glasses = 'Fn_npc_23_01', Case = 'Fn_npc_24_01', Arch = 'Wed_01_01',

	-- The stars, and where they were kept: story/props/Keepers.lua
	Star = 'Fn_npc_01_01', Bottle = 'Fn_npc_02_01', Nest = 'Fn_npc_03_01', Pot = 'Fn_npc_04_01', Sock = 'Fn_npc_05_01',
	EmptySock = 'Fn_ncp_01_02', Marble = 'Fn_ncp_01_03',
	HeldStar = 'Fn_npc_15_01', Cork = 'Fn_npc_16_01', EightBottles = 'Fn_nsi_01_02',
	Bus = 'Fn_npc_06_01', Letters = 'Fn_npc_07_01', Hearth = 'Fn_npc_08_01', Palm = 'Fn_npc_09_01',

	-- The last three chapters: story/props/LastChapters.lua
	Lamps = 'Fn_npc_10_01', Rope = 'Fn_npc_11_01', Print = 'Fn_npc_12_01', Lamp = 'Fn_npc_13_01',
	Spare = 'Fn_npc_14_01',

	-- For somebody's hands: models/tools/Props.lua and furniture/Keepsake.lua
	Letter = 'Tl_ltc_01', Envelope = 'Fn_nsi_03_03', Box = 'Fn_nsi_03_04', Ring = 'Fn_nsi_03_05',
	WoodenRing = 'Fn_nsi_02_02', TwoGlasses = 'Fn_nsp_02_01',
}
