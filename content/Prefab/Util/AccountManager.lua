Object 'AccountManager' { AccountManager {} }
