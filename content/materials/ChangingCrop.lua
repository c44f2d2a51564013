Material 'ChangingCrop' { shader = 'Crop', twoSided = true, _cropGoodCondition_TP = 1 }
