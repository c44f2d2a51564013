Row 'startTime' { time = { { hour = 9 } } }
Row 'annouceTime' { time = { { hour = 11 }, { hour = 13 } } }
Row 'endTime' { time = { { hour = 15 } } }
