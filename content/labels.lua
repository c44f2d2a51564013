-- A label is a folder: everything in it can be asked for at once.
Label 'sound_bgm' 'sounds/bgm'
Label 'sound_env' 'sounds/env'
Label 'sound_se' 'sounds/se'
Label 'sound_jingle' 'sounds/jingle'
