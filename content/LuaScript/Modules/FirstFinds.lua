-- What villagers have a word for when the player first gets it. Each has two events: `event` is the remark itself, and
-- ten above it is the one that notices the find, `after` the work that has brought it.
local finds = { NOTICING = 10 }

for i, entry in ipairs {
	{ 'Egg', item = 'Eg_01_01', who = 'Midge', after = 'PickEgg' },
	{ 'Milk', item = 'Mk_01_01', who = 'Bruna', after = 'Milk' },
	{ 'Wool', item = 'WL_01_01', who = 'Ivo', after = 'Shear' },
	{ 'Ore', item = 'Mtl_00_02', who = 'Ulf', after = 'ExitMine' },
	{ 'Fish', item = 'FishLv1_Cc_01', who = 'Eskil', after = 'EndFishing' },
} do
	entry.name, entry.event, entry.flag = entry[1], 32700 + i, 1300 + i
	finds[i] = entry
end

return finds
