Object 'PartMapManager' { PartMapManager {} }
