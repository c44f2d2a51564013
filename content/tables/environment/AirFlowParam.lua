-- The higher, the windier: the shore and the village, the Tops, and above the trees. Speeds go from 0 to 1.
Row 'Default' {
	Wind = {
		{ hight = 5, physics_wind = 0.1 }, { hight = 12, physics_wind = 0.3, air_flow = 0.3 },
		{ hight = 30, physics_wind = 0.45, air_flow = 0.6 }, { physics_wind = 0.6, air_flow = 1 },
	},
}
