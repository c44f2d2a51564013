-- Otto's photographs. The player is in none of them, having held the flash. The first sixteen are in every ending roll,
-- and give nothing of the last chapters away; the other four are the story's, or a spouse's.
--
--   at          where the camera looks, x and z
--   distance    from how many metres; `pitch` degrees above, `turn` degrees round from the south
--   people      each { model, metres to the right, metres towards the camera, state of their graph }
--   things      the same with other models        festival    whose decorations are up
--   season      from 1; spring unless given       light       'evening' or 'night'
local album = {}

local function Photo(key, photo)
	photo.key = type(key) == 'number' and ('%02d'):format(key) or key
	album[#album + 1], album[photo.key] = photo, photo
end

local Pell, Midge, Osbert, Maud = 'Unq_01', 'Unq_02', 'Unq_03', 'Unq_04'
local Gregor, Dorrit, Ulf, Felix = 'Unq_05', 'Unq_06', 'Unq_07', 'Unq_08'
local Rosalba, Bruna, Eskil, Winnie, Kofi = 'Unq_09', 'Unq_10', 'Unq_11', 'Unq_12', 'Unq_13'
local Caspar, Hedda, Ivo, Trudy = 'Ygo_01', 'Brd_01', 'Sro_01', 'Ana_01'
local Nils, Paloma, Otto, Eventide = 'Hrt_01', 'Mrk_01', 'Dcj_01', 'God_01'

for number, photo in ipairs {
	{
		at = {54, -3}, distance = 13, turn = 18, height = 1.6,
		things = { { 'scenery/Barrow', 2.2, 0.6 }, { 'scenery/Hen', -0.4, 1.6 } },
		house = 1, people = { { Midge, -1.4, 1.4, 'PadLoop' } },
	},
	{
		at = {24, -55},
		people = {
			{ Eventide, -1.1, 0, 'ThinkLoop' }, { 'Aut_01', 0.1, 0.6, 'CheerWLoop' }, { 'Est_01', 0.8, 0.4, 'TalkD' },
			{ 'Vel_01', 1.4, 0.8 },
		},
	},
	{ at = {-17, 0}, people = { { Gregor, -0.7, 0, 'TriumphLoop' }, { Hedda, 0.8, 0 } } },
	{
		at = {-4, 19.8}, distance = 6, pitch = 16,
		people = { { Bruna, -0.8, 0, 'TriumphLoop' }, { Ivo, 0.7, 0, 'ShyLoop' } },
		things = { { 'animals/Ckn_01', -0.1, 1 }, { 'animals/Cik_01', 0.5, 1.3 }, { 'animals/Cik_01', -0.7, 1.3 } },
	},
	{
		at = {29.5, 15.5}, distance = 10, height = 1.3, festival = 'HatDay', hats = true,
		people = {
			{ Pell, 0, 0, 'CommitLoop' }, { Midge, 1.1, 0.6, 'PadLoop' }, { Maud, -1.2, 0.2, 'Clap' },
			{ Felix, 2, -0.4 }, { Eskil, -2.1, -0.4 },
		},
	},
	{ at = {-54, -7}, season = 2, people = { { Rosalba, -0.6, 0.2, 'TalkC' }, { Caspar, 0.7, 0, 'ProblemLoop' } } },
	{
		at = {-34, -7}, season = 2,
		people = { { Dorrit, -0.9, 0, 'PadLoop' }, { Midge, 0, 0.5, 'TriumphLoop' }, { Felix, 1, 0, 'TalkB' } },
	},
	{
		at = {-20, -54.4}, turn = 25, season = 2,
		people = { { Winnie, 0.2, 0.6, 'HappyLoop' }, { Pell, -1.1, 0.6, 'CommitLoop' } },
	},
	{
		at = {-28.6, 49.4}, distance = 4.6, turn = 180, pitch = -12, height = 2.1, season = 2, light = 'night',
		festival = 'BigBangSupper',
		people = { { Dorrit, -1.4, 0.3, 'CheerLoop' }, { Midge, 0.1, 0.2, 'CheerWLoop' }, { Ulf, 1.2, -0.3, 'HappyLoop' } },
	},
	{
		at = {-50, 57}, y = 1, season = 2, light = 'evening', turn = 12,
		people = { { Eskil, -0.5, 0 }, { Paloma, 0.5, 0.1, 'MrkTriumphLoop' }, { Nils, 0, -2, 'CheerWLoop' } },
	},
	{
		at = {-18, -24}, season = 3,
		people = { { Osbert, -1, 0, 'TalkC' }, { Maud, 0, 0.2, 'HappyLoop' }, { Trudy, 1.2, 0.2, 'AnaTriumphLoop' } },
	},
	{ at = {-75.5, -1.5}, season = 3, people = { { Kofi, 0.2, 0, 'TalkB' } }, things = { { 'animals/Dog_01', -1, 0.6 } } },
	{
		at = {-44, -6}, distance = 9.5, height = 1.3, season = 3, festival = 'TheWeighing',
		people = { { Pell, -1.45, -0.6, 'CommitLoop' }, { Dorrit, -0.2, 1, 'PadLoop' }, { Osbert, 2, 1, 'CheerLoop' } },
	},
	{
		at = {-10, 28}, season = 3, light = 'evening', people = { { Ivo, -1.1, 0.4, 'TalkA' } },
		things = { { 'animals/Cow_01', 0.7, -0.3, 50 } },
	},
	{
		at = {-60.6, 23.6}, distance = 9, season = 4, festival = 'SnowNeighbours',
		people = { { Pell, 0, 0, 'ThinkLoop' }, { Midge, -1.9, 0.6, 'CheerWLoop' }, { Winnie, 1.9, 0.8, 'Clap' } },
	},
	{ at = {-66, -1.5}, season = 4, tilt = 9, distance = 5.5, people = { { Otto, 1, 0.4, 'SurpriseLoop' } } },

	{ at = {-50, -60}, light = 'night', people = { { Ulf, 0.4, 0, 'CheerLoop' }, { Winnie, -1, 0.3, 'Clap' } } },
	{ at = {-44, -4}, distance = 13, pitch = 14, height = 1.2, light = 'night', festival = 'LadleNight', everybody = true },
	{
		at = {24, -54}, light = 'evening',
		people = {
			{ Eventide, 0.2, 0, 'CommitLoop' }, { 'Aut_01', -0.9, 0.4, 'WinLoop' }, { 'Est_01', 1.1, 0.5, 'Clap' },
			{ 'Vel_01', -0.3, 1, 'HappyLoop' },
		},
	},
	{ at = {54, -4}, distance = 17, pitch = -16, height = 6, light = 'night', house = 2, stars = true },
} do
	Photo(number, photo)
end

-- A spouse's four: two keepsakes of the courtship, the wedding, and the new doorstep.
for _, spouse in ipairs {
	{ 'Chf_M', 'Men_02', 'Men_03', { 28.8, 17, 'furniture/Fn_npc_17_01' }, { 50.6, -2 }, 'Letter' },
	{ 'Chf_F', 'Wmn_02', 'Wmn_03', { 28.8, 17, 'furniture/Fn_npc_17_01' }, { 50.6, -2 }, 'Letter' },
	{ 'Ana', Trudy, 'Ana_02', { -38, -24, 'scenery/Pumpkin_2' }, { -18, -25 }, 'AnaTriumphLoop' },
	{ 'Brd', Hedda, 'Brd_02', { 20.5, 0.6, 'furniture/Fn_npc_20_01' }, { 28.8, 17, 'furniture/Fn_npc_21_01' }, 'TriumphLoop' },
	{ 'Hrt', Nils, 'Hrt_02', { -66.5, 25.2, 'furniture/Fn_npc_22_01' }, { -40, 46 }, 'HrtTriumphLoop' },
	{
		'Mrk', Paloma, 'Mrk_02', { -53, 21.3, 'furniture/Fn_npc_23_01' }, { -77, -0.4, 'furniture/Fn_npc_24_01' },
		'MrkTriumphLoop',
	},
	{ 'Sro', Ivo, 'Sro_02', { -11, 28, 'animals/Lam_01' }, { -15, 21, 'animals/Caf_01' }, 'TalkA' },
	{
		'Ygo', Caspar, 'Ygo_02', { -54, -7, 'furniture/Fn_npc_18_01' }, { -54, -7, 'furniture/Fn_npc_19_01' },
		'YgoTriumphLoop',
	},
} do
	local key, model, inWeddingClothes, first, second, habit = table.unpack(spouse)
	local function Courting(number, place, state, season, light)
		Photo(number .. '_' .. key, {
			at = place, distance = 6, turn = number % 2 * 24 - 12, season = season, light = light,
			people = { { model, -0.6, 0.2, state } }, things = { place[3] and { place[3], 0.7, -0.3 } },
		})
	end
	Courting(17, first, habit, 2)
	Courting(18, second, 'ShyLoop', 3, 'evening')
	Photo('19_' .. key, {
		at = {28.4, 15}, distance = 9, height = 1.2, things = { { 'furniture/Wed_01_01', 0, -1 } },
		people = {
			{ inWeddingClothes, 0, 0.8, 'HappyLoop' },
			{ Pell, 0.9, -0.7, 'Clap' }, { Midge, -1.5, 0.4, 'CheerWLoop' }, { 'Vel_01', 1.5, 1 },
		},
	})
	Photo('20_' .. key, {
		at = {54, -3}, distance = 8, turn = -14, height = 1.2, light = 'evening', house = 3,
		people = { { model, 0.7, 0, 'CheerLoop' } },
	})
end

return album
