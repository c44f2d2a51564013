Recipe 'tx_grassground_0([1-4])_c' 'textures/seasons/Year'
