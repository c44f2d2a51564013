Object 'ObjectDitherManager' { ObjectDitherManager {} }
