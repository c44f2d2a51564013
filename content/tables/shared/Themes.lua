-- What the judging may ask for, in the order of the rows. The first theme of every judging is the first here; the
-- others are drawn. `takes` says which goods suit an item theme, and `animals` which kinds an animal theme.
-- A second theme can be had in every season. A third, which only champions meet, may need a well-stocked fridge.
local FIRST, SECOND, LATER, THIRD = {1, 0, 0}, {0, 1, 0}, {0, 1, 1}, {0, 0, 1}

-- Takes the goods of a category whose field has one of the values, or all of them. Forms and giants don't compete.
local function Of(category, field, ...)
	local values = {}
	for _, value in ipairs { ... } do values[value] = true end
	return function(good)
		return good.category == category and not good.plain and good.worth > 0 and (not field or values[good[field]])
	end
end

local function Item(slots, en, de, ...) return { en, de, type = 'Item', slots = slots, takes = Of(...) } end
local function Dish(slots, en, de, ...)
	local isServedSo = Of('Cooking', 'vessel', ...)
	return {
		en, de, type = 'Cooking', slots = slots, takes = function(good) return isServedSo(good) and #good.items > 1 end,
	}
end
local function Animal(slots, en, de, ...)
	return { en, de, type = 'Animal_AnimalHouse', slots = slots, animals = { ... } }
end
local function Pet(en, de, ...) return { en, de, type = 'Animal_MyHouse', slots = THIRD, animals = { ... } } end

return {
	Item(FIRST, 'a crop of the field', 'eine Feldfrucht', 'Crop'),
	Item(LATER, 'a flower', 'eine Blume', 'Flower'),
	Item(SECOND, 'an egg', 'ein Ei', 'Egg'),
	Item(LATER, 'some milk', 'etwas Milch', 'Milk'),
	Item(THIRD, 'a fish of the sea', 'einen Meeresfisch', 'Fish', 'water', 'Sea'),
	Dish(THIRD, 'a soup or a stew', 'eine Suppe oder einen Eintopf', 'Soup', 'Stew'),
	Dish(THIRD, 'a pie or a cake', 'eine Pastete oder eine Torte', 'Pie', 'Cake'),
	Animal(SECOND, 'a hen', 'ein Huhn', 'Chicken'),
	Animal(LATER, 'a cow or a sheep', 'eine Kuh oder ein Schaf', 'Cow', 'Sheep'),
	Pet('a dog or a cat', 'einen Hund oder eine Katze', 'Dog', 'Cat'),

	Item(SECOND, 'a root vegetable', 'ein Wurzelgemüse', 'Crop', 'family', 'Root'),
	Item(SECOND, 'greens or cabbage', 'Blattgemüse oder Kohl', 'Crop', 'family', 'Head'),
	Item(SECOND, 'a crop on a stalk', 'etwas mit Halm oder Stange', 'Crop', 'family', 'Stalk'),
	Item(THIRD, 'a crop of bush or vine', 'etwas von Strauch oder Ranke', 'Crop', 'family', 'Bush', 'Vine'),
	Item(THIRD, 'an onion or a leek', 'Zwiebel oder Lauch', 'Crop', 'code', 'Oni'),
	Item(THIRD, 'a carrot or a parsnip', 'Möhre oder Pastinake', 'Crop', 'code', 'Crt'),
	Item(THIRD, 'wheat or corn', 'Weizen oder Mais', 'Crop', 'code', 'Wet', 'Crn'),

	Item(SECOND, 'a seashell', 'eine Muschel', 'FieldPopItem', 'kind', 'Sf_01', 'Sf_02', 'Sf_03', 'Sf_05'),
	Item(SECOND, 'a sea snail', 'eine Meeresschnecke', 'FieldPopItem', 'kind', 'Sf_04'),
	Item(SECOND, 'a mushroom', 'einen Pilz', 'FieldPopItem', 'kind', 'Mr_01', 'Mr_02', 'Mr_03', 'Mr_04', 'Mr_05',
		'Mr_06'),
	Item(THIRD, 'a truffle', 'eine Trüffel', 'FieldPopItem', 'kind', 'Tf_01'),
	Item(THIRD, 'a fruit from a tree', 'Obst vom Baum', 'Fruits'),
	Item(LATER, 'some wool', 'etwas Wolle', 'Wool', 'key', 'WL_01_01', 'WL_01_02'),
	Item(THIRD, 'a length of cloth', 'eine Bahn Tuch', 'Wool', 'key', 'Cl_01_01', 'Cl_01_02'),

	Item(SECOND, 'a crucian or tench or goldfish', 'Karausche oder Schleie oder Goldfisch', 'Fish', 'kind', 'Fish_Cc'),
	Item(SECOND, 'a dace or roach or rudd', 'Hasel oder Rotauge oder Rotfeder', 'Fish', 'kind', 'Fish_Dr'),
	Item(SECOND, 'a sardine or a herring', 'Sardine oder Hering', 'Fish', 'kind', 'Fish_Sd'),
	Item(THIRD, 'a freshwater fish', 'einen Süßwasserfisch', 'Fish', 'water', 'Fresh'),
	Item(THIRD, 'a fish of the river’s mouth', 'einen Fisch aus der Mündung', 'Fish', 'water', 'Brackish'),
	Item(THIRD, 'a fish of the mine', 'einen Höhlenfisch', 'Fish', 'water', 'Mine'),
	Item(THIRD, 'a shrimp or a lobster', 'ein Krebstier', 'Fish', 'shape', 'Shell'),

	Dish(SECOND, 'an omelette', 'ein Omelett', 'Omelette'),
	Dish(SECOND, 'something grilled', 'etwas Gegrilltes', 'Grill'),
	Dish(LATER, 'roast vegetables', 'Ofengemüse', 'Roast'),
	Dish(THIRD, 'a salad', 'einen Salat', 'Salad'),
	Dish(THIRD, 'something pickled', 'etwas Eingelegtes', 'Pickle'),
	Dish(THIRD, 'a glass of juice', 'ein Glas Saft', 'Glass'),
	Dish(THIRD, 'a loaf of bread', 'einen Laib Brot', 'Loaf'),
	Dish(THIRD, 'a bowl of porridge', 'eine Schale Brei', 'Porridge'),
	Dish(THIRD, 'a plate of pasta', 'einen Teller Nudeln', 'Pasta'),
	Dish(THIRD, 'a gratin', 'ein Gratin', 'Gratin'),
	Dish(THIRD, 'some fritters', 'ein paar Puffer', 'Fritters'),
	Dish(THIRD, 'a chowder', 'einen Rahmtopf', 'Chowder'),
	Dish(THIRD, 'a baked fish', 'einen Fisch aus dem Ofen', 'Baked'),
	Dish(THIRD, 'a stir-fry', 'ein Pfannengericht', 'Pan'),
	Dish(THIRD, 'a custard', 'einen Pudding', 'Custard'),
	Dish(THIRD, 'an ice cream', 'ein Eis', 'Sundae'),
	Dish(THIRD, 'a jar of jam', 'ein Glas Marmelade', 'Jar'),
	Dish(THIRD, 'a quiche', 'eine Quiche', 'Quiche'),
	Dish(THIRD, 'some pancakes', 'ein paar Pfannkuchen', 'Pancakes'),

	Animal(LATER, 'an animal of your barn', 'ein Tier aus deinem Stall', 'Chicken', 'Cow', 'Sheep', 'Horse'),
	Animal(LATER, 'a cow', 'eine Kuh', 'Cow'),
	Animal(LATER, 'a sheep', 'ein Schaf', 'Sheep'),
	Animal(THIRD, 'a horse', 'ein Pferd', 'Horse'),
	Pet('a dog', 'einen Hund', 'Dog'),
	Pet('a cat', 'eine Katze', 'Cat'),
}
