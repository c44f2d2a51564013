Material 'mt_CropField' { shader = 'CropField' }
