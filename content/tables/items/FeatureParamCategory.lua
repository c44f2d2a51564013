Row 'Shape' { mes_idx = 1, features = { 'Circle', 'Square', 'Long' } }
Row 'Color' {
	mes_idx = 2, features = { 'Red', 'Yellow', 'Green', 'Blue', 'Orange', 'Purple', 'Pink', 'Black', 'White' },
}
Row 'Season' { mes_idx = 3, features = { 'Spring', 'Summer', 'Autumn', 'Winter' } }
Row 'Place' { mes_idx = 4, features = { 'Sea', 'Forest', 'Field' } }
Row 'Category' {
	mes_idx = 5, features = { 'Fruit', 'Vegetable', 'Flower', 'Mushroom', 'Shellfish', 'Milk', 'Egg', 'Wool' },
}
