Object 'DebugRoot' { DebugRoot {} }
