Object 'StarBottleRoomManager' { StarBottleRoomManager {} }
