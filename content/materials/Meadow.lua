Material 'Meadow' { shader = 'Meadow' }
