Object 'SaveDataManager' { SaveDataManager {} }
