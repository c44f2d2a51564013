Text 'MINE_NAME' { 'The Mine', 'Bergwerk' }
Text 'MINE_WHICH_FLOOR' { 'How far down?', 'Wie tief hinab?' }
Text 'MINE_DODGE' { 'Duck!', 'Ducken!' }

-- What the pad's button would do.
Text 'MINE_DIG' { 'Dig', 'Graben' }
Text 'MINE_CLIMB_OUT' { 'Climb out', 'Hinaufsteigen' }
Text 'MINE_CLIMB_DOWN' { 'Climb down', 'Hinabsteigen' }
Text 'BATH_STEPS' { 'Take the steps', 'Zur Treppe' }
