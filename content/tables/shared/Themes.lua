-- What the judging may ask for, in the order of the rows. The first theme of every judging is the first here; the
-- others are drawn. `takes` says which goods suit an item theme, and `animals` which kinds an animal theme.
local function Plain(category)
	return function(good) return good.category == category and not good.plain and good.worth > 0 end
end
local function Dishes(...)
	local vessels = {}
	for _, vessel in ipairs { ... } do vessels[vessel] = true end
	return function(good) return good.category == 'Cooking' and vessels[good.vessel] and #good.items > 1 end
end
local function Fish(water) return function(good) return good.category == 'Fish' and good.water == water end end

return {
	{ 'a crop of the field', 'eine Feldfrucht', type = 'Item', slots = {1, 0, 0}, takes = Plain 'Crop' },
	{ 'a flower', 'eine Blume', type = 'Item', slots = {0, 1, 1}, takes = Plain 'Flower' },
	{ 'an egg', 'ein Ei', type = 'Item', slots = {0, 1, 0}, takes = Plain 'Egg' },
	{ 'some milk', 'etwas Milch', type = 'Item', slots = {0, 1, 1}, takes = Plain 'Milk' },
	{ 'a fish of the sea', 'einen Meeresfisch', type = 'Item', slots = {0, 0, 1}, takes = Fish 'Sea' },
	{ 'a soup or a stew', 'eine Suppe oder einen Eintopf', type = 'Cooking', slots = {0, 0, 1}, takes = Dishes('Soup', 'Stew') },
	{ 'a pie or a cake', 'eine Pastete oder einen Kuchen', type = 'Cooking', slots = {0, 0, 1}, takes = Dishes('Pie', 'Cake') },
	{ 'a hen', 'ein Huhn', type = 'Animal_AnimalHouse', slots = {0, 1, 0}, animals = { 'Chicken' } },
	{ 'a cow or a sheep', 'eine Kuh oder ein Schaf', type = 'Animal_AnimalHouse', slots = {0, 1, 1}, animals = { 'Cow', 'Sheep' } },
	{ 'a dog or a cat', 'einen Hund oder eine Katze', type = 'Animal_MyHouse', slots = {0, 0, 1}, animals = { 'Dog', 'Cat' } },
}
