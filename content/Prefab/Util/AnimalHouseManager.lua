Object 'AnimalHouseManager' { AnimalHouseManager {} }
