Object 'FamilyManager' { FamilyManager {} }
