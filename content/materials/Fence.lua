Material 'Fence' { shader = 'Fence' }
