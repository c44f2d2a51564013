-- Its name makes it follow the seasons: see the table SeasonalTextureVariation.
Material 'mt_sv_centerground_01' { shader = 'Ground', _swatch = 'Assets/textures/seasons/tx_grassground_01_c.png' }
