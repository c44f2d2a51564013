Object 'GameInfo' { GameInfo {} }
