Object 'CommonUpdater' { CommonUpdater {} }
