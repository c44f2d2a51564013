Object 'UIManager' { UIManager {} }
