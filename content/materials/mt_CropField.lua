-- It lies on the soil, below the marks of the tiles that can be worked.
Material 'mt_CropField' { shader = 'CropField', blend = 'Transparent', order = -2 }
