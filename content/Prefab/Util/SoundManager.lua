Object 'SoundManager' { SoundManager {} }
