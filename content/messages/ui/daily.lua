-- What the pad's button would do, beside it.
Text 'ACTION_TALK' { 'Talk', 'Reden' }
Text 'ACTION_GIVE' { 'Give', 'Schenken' }
Text 'ACTION_SHOP' { 'Shop', 'Einkaufen' }
Text 'ACTION_ENTER' { 'Go in', 'Eintreten' }
Text 'ACTION_LEAVE' { 'Go out', 'Hinausgehen' }
Text 'ACTION_SLEEP' { 'Sleep', 'Schlafen' }
Text 'ACTION_SIT' { 'Sit down', 'Hinsetzen' }
Text 'ACTION_OPEN' { 'Open', 'Öffnen' }
Text 'ACTION_READ' { 'Read', 'Lesen' }
Text 'ACTION_SHIP' { 'Ship', 'Verschicken' }
Text 'ACTION_COOK' { 'Cook', 'Kochen' }
Text 'ACTION_DRESS' { 'Change', 'Umziehen' }
Text 'ACTION_USE' { 'Mix', 'Mischen' }
