Material 'Crop' { shader = 'Crop', twoSided = true }
