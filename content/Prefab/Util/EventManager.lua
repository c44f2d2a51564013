Object 'EventManager' { EventManager {} }
