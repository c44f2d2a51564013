Row 'settings' { rayRange = 10, rayRangeRow = 2 }
