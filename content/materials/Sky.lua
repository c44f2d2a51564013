Material 'Sky' { shader = 'Sky' }
