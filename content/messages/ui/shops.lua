Text 'SHOP_NAME_ITEM' { 'Tuck’s', 'Tucks Laden' }
Text 'SHOP_NAME_ANIMAL' { 'Fenn’s', 'Fenns Tiere' }
Text 'SHOP_NAME_COOKING' { 'The Long Simmer', 'Zum Langen Köcheln' }
Text 'SHOP_NAME_CRAFT' { 'Plumb & Daughter', 'Plumb & Tochter' }
Text 'SHOP_NAME_PEDDLLER' { 'Sundry’s Rug', 'Sundrys Teppich' }
Text 'SHOP_NAME_TOUNAMENT_FISH' { 'Bait Stall', 'Köderstand' }
Text 'SHOP_NOTHING' { 'Nothing of the kind for now.', 'Zurzeit gibt es nichts dergleichen.' }
Text 'SHOP_IN_BAG' { 'In your bag', 'In der Tasche' }
Text 'SHOP_AT_HOME' { 'At home', 'Zu Hause' }
Text 'SHOP_PLACES' { 'Places taken', 'Plätze belegt' }
Text 'SHOP_LEFT' { 'left', 'übrig' }
