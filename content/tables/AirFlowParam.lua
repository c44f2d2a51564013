-- The higher, the windier.
Row 'Default' {
	Wind = {
		{ hight = 10, physics_wind = 0.5, air_flow = 0.3 }, { hight = 25, physics_wind = 1, air_flow = 0.5 },
		{ hight = 50, physics_wind = 1.5, air_flow = 0.8 }, { physics_wind = 2, air_flow = 1 },
	},
}
