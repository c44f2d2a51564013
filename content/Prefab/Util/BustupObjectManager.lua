Object 'BustupObjectManager' { BustupObjectManager {} }
