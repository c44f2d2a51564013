Material 'ThrivingCrop' { shader = 'Crop', twoSided = true, _cropGoodCondition_QP = 1 }
