-- Nothing but a scene that brings its own music.
Object 'Music' { BGMStarter { soundId = 'BGM_010' } }
