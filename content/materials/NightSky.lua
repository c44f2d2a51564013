Material 'NightSky' { shader = 'NightSky' }
