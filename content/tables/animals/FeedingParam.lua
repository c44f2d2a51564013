Row 'AnimalFood' { time = 20 }
