Object 'SingletonUpdater' { SingletonUpdateRoot {} }
