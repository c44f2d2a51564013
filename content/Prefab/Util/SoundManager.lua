Object 'SoundManager' { SoundManager { audioMixer = 'Assets/sounds/Mixer.asset' } }
