Material 'RipeCrop' { shader = 'Crop', twoSided = true, _ripe = 1 }
