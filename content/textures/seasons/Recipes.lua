Recipe 'tx_grassground_0([1-4])_c' 'textures/seasons/Year'
Recipe 'tx_dirtroad_0([1-4])_c' 'textures/seasons/Soil'
Recipe 'tx_Vantor_GrassArrangement_01_0([1-4])_c' 'textures/seasons/Litter'
