local start = { { 'Jorro_01', 1 }, { 'Hoe_01', 1 }, { 'Hammer_01', 1 }, { 'Seed_Tnp_01', 12 }, { 'DishLV1_01_01', 3 } }

-- A test game has every plain tool, and something of each kind.
local test = {
	{ 'Jorro_01', 1 }, { 'Hoe_01', 1 }, { 'Hammer_01', 1 }, { 'Axe_01', 1 }, { 'Sickle_01', 1 }, { 'FishingRod_01', 1 },
	{ 'Brush_01', 1 }, { 'Milker_01', 1 }, { 'Scissors_01', 1 }, { 'Fork_01', 1 },
	{ 'Seed_Tnp_01', 50 }, { 'Seed_Pto_01', 50 }, { 'Seed_Sbr_01', 50 }, { 'Seed_Tlp_01', 50 }, { 'Fertilizer_01', 50 },
	{ 'Compost_01', 10 }, { 'Food_01', 50 }, { 'Bait_01', 50 }, { 'SP_01_01', 3 },
	{ 'DishLV1_01_01', 20 }, { 'CropLv1_Tnp_01', 20 }, { 'CropLv4_Tnp_01', 20 }, { 'Eg_01_01', 20 }, { 'Mk_01_01', 20 },
	{ 'Mtl_02_00', 99 }, { 'Mtl_00_01', 99 }, { 'Mtl_01_02', 9 },
}

Row 'None' {}
for _, item in ipairs(start) do
	Row { id = item[1], num = item[2] }
end
for _, item in ipairs(test) do
	Row { id = item[1], num = item[2], debug_only = true }
end
