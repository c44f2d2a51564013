Object 'GimmickManager' { GimmickManager {} }
