VolumeDefaultData { DefaultFocusDistance = 11, DefaultFocalLength = 50 }
