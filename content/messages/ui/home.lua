-- The dresser, the furniture menu, and what one does with a child.
Text 'DRESSER_TITLE' { 'Dresser', 'Kommode' }
Text 'DRESSER_CLOTHES' { 'Hair and clothes', 'Haare und Kleidung' }
Text 'DRESSER_FURNITURE' { 'Furniture', 'Einrichtung' }

Text 'FURNITURE_BED' { 'Beds', 'Betten' }
Text 'FURNITURE_STORAGE' { 'Storage', 'Schränke' }
Text 'FURNITURE_SHELF' { 'Shelves', 'Regale' }
Text 'FURNITURE_REFRIGERATOR' { 'Fridge', 'Kühlschrank' }
Text 'FURNITURE_BOWLS' { 'Extra bowl', 'Extranapf' }
Text 'FURNITURE_SOFA' { 'Sofa', 'Sofa' }
Text 'FURNITURE_TABLE' { 'Table', 'Tisch' }
Text 'FURNITURE_ROOM' { 'Room', 'Zimmer' }
Text 'FURNITURE_WALL' { 'Wallpaper', 'Tapete' }
Text 'FURNITURE_FLOOR' { 'Floor', 'Boden' }
Text 'FURNITURE_CARPET' { 'Rug', 'Teppich' }
Text 'FURNITURE_NOTHING' { 'Your house is still too small for one.', 'Dafür ist dein Haus noch zu klein.' }

Text 'ACTION_CHILD_FEED' { 'Feed', 'Füttern' }
Text 'ACTION_CHILD_PLAY' { 'Play', 'Spielen' }
Text 'ACTION_CHILD_CUDDLE' { 'Pick up', 'Hochnehmen' }
Text 'ACTION_CHILD_LAY_DOWN' { 'Lay down', 'Hinlegen' }
Text 'ACTION_CHILD_LOOK' { 'Look', 'Nachsehen' }
Text 'CHILD_NAME_QUESTION' { 'What will you call your child?', 'Wie soll dein Kind heißen?' }
Text 'CHILD_NAME_SUGGESTION' 'Robin'
