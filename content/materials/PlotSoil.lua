-- The villagers' soil. Its name makes it follow the seasons: see the table SeasonalTextureVariation.
Material 'mt_sv_CropField_Edge_Mob' {
	shader = 'FieldSoil', _rows = 1, _soil = 'Assets/textures/seasons/tx_soil_01_c.png',
	_litter = 'Assets/textures/seasons/tx_Vantor_GrassArrangement_01_01_c.png',
}
