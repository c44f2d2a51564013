Object 'MessageManager' { MessageManager {} }
