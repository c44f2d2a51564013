Object 'AutoTalkManager' { AutoTalkManager {} }
