Material 'Waterfall' { shader = 'Waterfall' }
