Row 'Hot' { resistance = 'HeatResistance' }
Row 'Cold' { resistance = 'ColdResistance' }
Row 'Sleep' { resistance = 'SleepResistance' }
