Row 'annouceTime' { time = { { hour = 11, minute = 0 }, { hour = 11, minute = 35 } } }
Row 'startTime' { time = { { hour = 10, minute = 0 } } }
Row 'endTime' { time = { { hour = 12, minute = 0 } } }
