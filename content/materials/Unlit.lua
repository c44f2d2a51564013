Material 'Unlit' { shader = 'Unlit' }
