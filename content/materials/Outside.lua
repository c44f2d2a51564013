Material 'Outside' { shader = 'Outside' }
