Material 'LandWater' { shader = 'LandWater', blend = 'Transparent', order = -2 }
