VolumeDefaultData { focusDistance = 11, focalLength = 50 }
