Object 'MineManager' { MineManager {} }
