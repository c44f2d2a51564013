-- Animals that nobody keeps indoors by day, each behind a gate. CharacterID says when strays and those of the woods are
-- about. Strays take an interest in the player; those of the woods bolt, and stay away until the player has left.
local v = Include 'tables/shared/Village'

local function Animal(id, character, tree, x, z, more)
	return Object(id) {
		position = {x, v.LevelAt(x, z), z},
		CharacterIdNominator { character = id },
		CharacterGate { character = character, tree = tree }, more or {},
	}
end

local function Shy(id, character, x, z, caution)
	return Animal(id, character, 'Animal_Rare_01', x, z, AICommonParam {
		cautionRange = caution, escapeRange = caution / 2, escapeSpeed = 6, radius = 3, time = 3, variant = 50,
	})
end

-- The hens of the square, Fenn's and the Furlongs'.
local hens = {}
for i, hen in ipairs {
	{ 'Ckn_02', -53.4, -1 }, { 'Slk_01', -36.2, 0.6 }, { 'Ckn_01', -6.4, 19.2 }, { 'Slk_01', 0.8, 19.4 },
	{ 'Ckn_02', -15.2, -25.6 }, { 'Ckn_01', -21.4, -25.4 },
} do
	local character, x, z = table.unpack(hen)
	hens[i] = Object 'HenSpot' {
		position = {x, v.LevelAt(x, z), z}, NpcGenerator { spawnPoints = { { id = 'Village_Hens' } } },
		Object 'Gate' { CharacterGate { character = character, tree = 'Animal_Wild_01' } },
	}
end

return {
	hens,
	Animal('Stray_Cat', 'Cat_08', 'Animal_Wild_01', -52.6, 47.9),
	Animal('Stray_Dog', 'Dog_05', 'Animal_Wild_01', 31.5, 13),
	Animal('Stray_Sheep', 'Sep_02', 'Animal_Wild_01', 21, -24),

	Shy('Woods_Pony', 'Hrs_05', -79.5, -47, 9),
	Shy('Woods_Cat', 'Bct_04', -66, -48, 5),
	Shy('Woods_Hen', 'Ckn_02', -80.5, -57.5, 4),
}
