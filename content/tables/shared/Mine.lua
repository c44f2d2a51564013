-- The plan of the mine, which its tables and its models share. Numbers name the goods Mtl_00_nn.
local mine = { FLOORS = 60, SECTION = 5, CELL = 1.5 }

-- A tier's veins take the hammer of its number.
mine.tiers = {
	{ metals = { 2, 11 }, gems = { 6, 7, 8 }, damage = 2 },
	{ metals = { 3, 12 }, gems = { 9, 10, 15, 16 }, damage = 3 },
	{ metals = { 4, 13 }, gems = { 17, 18, 19, 20 }, damage = 4 },
	{ metals = { 5 }, gems = { 21, 22, 23, 24 }, damage = 6 },
	{ metals = { 14 }, gems = { 25, 26, 27 }, damage = 8 },
}

-- The metals from the top down: the first is the model Ore_01.
mine.metals = {}
for level, tier in ipairs(mine.tiers) do
	for _, number in ipairs(tier.metals) do table.insert(mine.metals, { number = number, level = level }) end
end

-- The tier of each section, the flag that opens it, and its set where that isn't the tier's. The floor for resting at a
-- section's end takes the rows of the next, so a thirteenth serves the last floor.
mine.sections = {
	{ 1, 0 }, { 2, 0 },
	{ 3, 342 }, { 3, 342 }, { 3, 342 },
	{ 4, 343 }, { 4, 343 }, { 4, 343 }, { 4, 343, set = 6 }, { 4, 343, set = 6 },
	{ 5, 344 }, { 5, 344 }, { 5, 344 },
}

function mine.Good(number) return ('Mtl_00_%02d'):format(number) end
function mine.Vein(number) return ('Mine_Ore_%02d'):format(number) end

return mine
