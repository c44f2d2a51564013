Row 'Items' { members = { 'Seed', 'Seedling', 'Feed', 'Fertilizer', 'Compost', 'Bait', 'FarmItem', 'Goods' } }
Row 'Foods' { members = { 'Crop', 'Fish', 'Cooking', 'FieldPopItem', 'Fruits', 'Egg', 'Milk' } }
Row 'Materials' { members = { 'Flower', 'Wood', 'Ingredients', 'Ore', 'Wool' } }
Row 'Importants' {
	members = {
		'EventItem', 'Jorro', 'Hoe', 'Hammer', 'Axe', 'Brush', 'Milker',
		'Scissors', 'Fork', 'FishingRod', 'Sickle', 'Pickaxe',
	},
}
