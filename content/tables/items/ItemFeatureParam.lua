-- Each feature's place is its place in its own category.
local lists = {
	{ 'Circle', 'Square', 'Long' },
	{ 'Red', 'Yellow', 'Green', 'Blue', 'Orange', 'Purple', 'Pink', 'Black', 'White' },
	{ 'Spring', 'Summer', 'Autumn', 'Winter' },
	{ 'Sea', 'Forest', 'Field' },
	{ 'Fruit', 'Vegetable', 'Flower', 'Mushroom', 'Shellfish', 'Milk', 'Egg', 'Wool' },
}
for _, list in ipairs(lists) do
	for i, feature in ipairs(list) do
		Row(feature) { list_index = i - 1, Tag_name = 'FEATURE_' .. feature }
	end
end
