Material 'Grass' { shader = 'Grass', twoSided = true }
