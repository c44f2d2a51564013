Row 'Pin' { type = 'Pin' }
Row 'Todo' { type = 'Todo' }
Row 'Quest' { type = 'Quest' }
