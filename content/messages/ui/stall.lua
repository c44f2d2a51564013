-- The honesty box, and the words of which its themes are made.
Text 'STALL_WANTED' { 'Sure to sell today', 'Geht heute sicher weg' }
Text 'STALL_PUT_OUT' { 'Put out', 'Auslegen' }

Text 'THEME_SHAPE_COLOR' { '{arg_category 0}, {arg_shape 0} and {arg_color 0}',
	'{arg_category 0}, {arg_shape 0} und {arg_color 0}' }
Text 'THEME_SEASON_COLOR' { '{arg_category 0} of {arg_season 0}, {arg_color 0}',
	'{arg_category 0} aus dem {arg_season 0}, {arg_color 0}' }
Text 'THEME_SEASON_SHAPE' { '{arg_category 0} of {arg_season 0}, {arg_shape 0}',
	'{arg_category 0} aus dem {arg_season 0}, {arg_shape 0}' }
Text 'THEME_PLACE_SHAPE' '{arg_category 0} {arg_place 0}, {arg_shape 0}'
Text 'THEME_PLACE_COLOR' '{arg_category 0} {arg_place 0}, {arg_color 0}'

for feature, words in pairs {
	Circle = { 'round', 'rund' }, Square = { 'square', 'eckig' }, Long = { 'long', 'lang' },
	Red = { 'red', 'rot' }, Yellow = { 'yellow', 'gelb' }, Green = { 'green', 'grün' },
	Blue = { 'blue', 'blau' }, Orange = { 'orange', 'orange' },
	Purple = { 'purple', 'lila' }, Pink = { 'pink', 'rosa' },
	Black = { 'black', 'schwarz' }, White = { 'white', 'weiß' },
	Spring = { 'spring', 'Frühling' },
	Summer = { 'summer', 'Sommer' }, Autumn = { 'autumn', 'Herbst' }, Winter = { 'winter', 'Winter' },
	Sea = { 'from the sea', 'aus dem Meer' },
	Forest = { 'from the woods', 'aus dem Wald' },
	Field = { 'from the farm', 'vom Hof' },
	Fruit = { 'Fruit', 'Obst' },
	Vegetable = { 'Vegetables', 'Gemüse' },
	Flower = { 'Flowers', 'Blumen' }, Mushroom = { 'Mushrooms', 'Pilze' },
	Shellfish = { 'Shellfish', 'Muscheln' },
	Milk = { 'Milk', 'Milch' }, Egg = { 'Eggs', 'Eier' }, Wool = { 'Wool', 'Wolle' },
} do
	Text('FEATURE_' .. feature)(words)
end
