Object 'PlayerManager' { PlayerManager {} }
