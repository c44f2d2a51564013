-- The eight districts: their row of LocalAreaParam, their name, and from where to where they reach along x and z.
return {
	{ 'Farm', 'PC_Ranch_Name', {42, 97}, {-40, 37} },
	{ 'Meadows', 'AREA_Meadows', {12, 42}, {-40, 36} },
	{ 'Market', 'AREA_Market', {-86, 12}, {-20, 8} },
	{ 'Furlongs', 'AREA_Furlongs', {-86, 12}, {-40, -20} },
	{ 'LowLane', 'AREA_LowLane', {-86, 12}, {8, 36} },
	{ 'Strand', 'MAP_Strand', {-86, 42}, {36, 66} },
	{ 'Tops', 'MAP_Tops', {-86, 12}, {-67, -40} },
	{ 'Inkwell', 'AREA_Inkwell', {12, 42}, {-67, -40} },
}
