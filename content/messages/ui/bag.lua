Text 'BAG_TAB_ALL' { 'All', 'Alles' }
Text 'BAG_TAB_FOODS' { 'Food', 'Essen' }
Text 'BAG_TAB_ITEMS' { 'Supplies', 'Bedarf' }
Text 'BAG_TAB_MATERIALS' { 'Materials', 'Material' }
Text 'BAG_TAB_IMPORTANTS' { 'Essentials', 'Wichtiges' }
Text 'BAG_TAB_ANIMALS' { 'Animals', 'Tiere' }
Text 'BAG_TAB_CRAFTS' { 'To order', 'Nach Maß' }
Text 'BAG_SHIPS_FOR' { 'Shipping box', 'Versandkiste' }
Text 'BAG_SELLS_FOR' { 'Over the counter', 'Im Laden' }
Text 'BAG_DAYS_TO_GROW' { 'days', 'Tage' }
Text 'BAG_EMPTY_SLOT' { 'Room for something.', 'Hier ist noch Platz.' }

Text 'BOX_TITLE' { 'Shipping box', 'Versandkiste' }
Text 'BOX_TONIGHT' { 'Tonight’s earnings', 'Erlös heute Nacht' }
Text 'BOX_EACH' { 'Each', 'Pro Stück' }
Text 'BOX_MOVE' { 'Move', 'Umräumen' }

Text 'RESULT_SHIPPED' { 'Shipped today', 'Heute verschickt' }
Text 'RESULT_HONESTY' { 'Honesty box', 'Hofstand' }
Text 'RESULT_SOLD' { 'Sold', 'Verkauft' }
Text 'RESULT_UNSOLD' { 'Left over, 1 G apiece', 'Übrig, je 1 G' }
Text 'RESULT_COMPARED' { '(compared with the shipping box)', '(gegenüber der Versandkiste)' }
Text 'RESULT_ASKED_FOR' { 'The slate asked for this.', 'Das stand auf der Tafel.' }
Text 'RESULT_SPECIAL' { 'A Dellby speciality!', 'Eine Spezialität aus Dellby!' }
Text 'RESULT_SPECIAL_BONUS' { 'Word has got round, and there is a prize:',
	'Das hat sich herumgesprochen. Deine Prämie:' }
