-- The kitchen, the feed machine and the fertiliser machine.
Text 'MACHINE_DURATION' '{arg_time 0} h'
Text 'MACHINE_FROM_BAG' { 'From your bag', 'Aus der Tasche' }
Text 'MACHINE_FROM_STORAGE' { 'From storage', 'Aus dem Lager' }
Text 'MACHINE_INGREDIENT' { 'What goes in?', 'Was kommt rein?' }
Text 'MACHINE_EACH' { 'One takes', 'Dauer je Stück' }

Text 'COOKING_SPACE_EMPTY' { 'Room for a pot', 'Platz für einen Topf' }
Text 'COOKING_START' { 'Cook', 'Kochen' }
Text 'FERTILIZER_START' { 'Mix', 'Mischen' }

Text 'FEEDING_TITLE' { 'Feed machine', 'Futtermaschine' }
Text 'FEEDING_REFILL' { 'Fill the troughs', 'Tröge füllen' }
Text 'FEEDING_MAKE' { 'Make feed', 'Futter machen' }
Text 'FEEDING_PUT_IN_OUT' { 'Put in or take out', 'Einfüllen, entnehmen' }
Text 'FEEDING_YIELD' { '{arg_num 0} for {arg_num 1} feed', '{arg_num 0} für {arg_num 1} Futter' }
Text 'FEEDING_IN_MACHINE' { 'In the machine', 'In der Maschine' }
Text 'FEEDING_HOW_OFTEN' { 'How many helpings go in?', 'Wie viele Portionen kommen rein?' }
