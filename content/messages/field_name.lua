-- Places of the world.

Text 'PC_Ranch_Name' { '{p_ranch} Farm', 'Hof {p_ranch}' }
Text 'AREA_Meadows' { 'The Meadows', 'Die Wiesen' }
Text 'AREA_Market' { 'Village Centre', 'Dorfmitte' }
Text 'AREA_Furlongs' { 'The Furlongs', 'Die Fluren' }
Text 'AREA_LowLane' { 'Low Lane', 'Untere Gasse' }
Text 'AREA_Inkwell' { 'The Inkwell', 'Das Tintenfass' }
Text 'FIELD_TRAVEL_FAILED' {
	'That place could not be loaded, so the game has returned to the title. Your saved games are safe.',
	'Dieser Ort ließ sich nicht laden, darum bist du wieder im Titelbild. Deine Spielstände sind unversehrt.',
}
