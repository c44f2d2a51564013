-- Its name makes it follow the seasons: see the table SeasonalTextureVariation.
Material 'mt_sv_CropField_Edge' {
	shader = 'FieldSoil',
	_soil = 'Assets/textures/seasons/tx_dirtroad_01_c.png',
	_litter = 'Assets/textures/seasons/tx_Vantor_GrassArrangement_01_01_c.png',
}
