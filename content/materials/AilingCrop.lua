Material 'AilingCrop' { shader = 'Crop', twoSided = true, _cropBadCondition = 1 }
