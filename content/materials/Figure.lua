Material 'Figure' { shader = 'Figure' }
