-- Each group's volume is set as Volume + its name. Music and MusicSE are the music contest's own.
AudioMixer { groups = { 'BGM', 'ENV', 'SE', 'Jingle', 'Music', 'MusicSE' } }
