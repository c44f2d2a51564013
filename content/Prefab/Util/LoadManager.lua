Object 'LoadManager' { LoadManager {} }
