Material 'Halo' { shader = 'Halo', blend = 'Additive', order = -1, twoSided = true }
