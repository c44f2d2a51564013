Object 'DropIconItemManager' { DropIconItemManager {} }
