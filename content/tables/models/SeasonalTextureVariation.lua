-- The ground wears the season's swatch, and shares its colours with all that grows.
Row 'mt_sv_centerground_01' { TextureAssign = { {
	ref_name = '_swatch',
	color_spring = 'tx_grassground_01_c', color_summer = 'tx_grassground_02_c',
	color_autumn = 'tx_grassground_03_c', color_winter = 'tx_grassground_04_c',
} } }
