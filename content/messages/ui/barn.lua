-- The barn and its animals.
for _, breed in ipairs(Include 'goods/Breeds') do
	Text('ANIMAL_NAME_' .. breed.key)(breed.name)
	Text('ANIMAL_ABOUT_' .. breed.key)(breed.about)
end

Text 'CARE_Stroke' { 'Stroke', 'Streicheln' }
Text 'CARE_Carry' { 'Pick up', 'Hochheben' }
Text 'CARE_Put' { 'Put down', 'Absetzen' }
Text 'CARE_Brushing' { 'Brush', 'Bürsten' }
Text 'CARE_Ride' { 'Ride', 'Reiten' }
Text 'CARE_Milk' { 'Milk', 'Melken' }
Text 'CARE_Shear' { 'Shear', 'Scheren' }
Text 'CARE_Give' { 'Give', 'Geben' }
Text 'CARE_Ev_Feed' { 'Fill', 'Füllen' }
Text 'CARE_Clean' { 'Muck out', 'Ausmisten' }
Text 'CARE_PickEgg' { 'Take', 'Nehmen' }
Text 'CARE_Incubator' { 'Hatch an egg', 'Ei ausbrüten' }
Text 'CARE_Grazing' { 'Ring', 'Läuten' }

Text 'incubator_05' { 'There is an egg in it already.\nIt needs three days, and quiet.',
	'Es liegt schon ein Ei darin.\nEs braucht drei Tage und Ruhe.' }
Text 'incubator_06' { 'There is no room for another hen.', 'Für noch ein Huhn ist kein Platz.' }
Text 'incubator_07' { 'Warm, snug and empty.\nIt only needs an egg.', 'Warm, weich und leer.\nEs fehlt nur ein Ei.' }
Text 'RIDING_NO_ANIMAL_CAN_COME' { 'No horse comes out in this weather.', 'Bei diesem Wetter kommt kein Pferd.' }
Text 'RIDING_NO_CAN_RIDE_ANIMAL' { 'None of your horses can come just now.',
	'Keines deiner Pferde kann gerade kommen.' }

-- Offered for a newborn, so that nobody has to type.
for i, name in ipairs { { 'Crumb', 'Krümel' }, { 'Button', 'Knopf' }, { 'Pebble', 'Kiesel' }, { 'Tuft', 'Flocke' },
	{ 'Nutmeg', 'Muskat' }, { 'Thimble', 'Fingerhut' } } do
	Text('ANIMAL_NAME_SUGGESTION_' .. i)(name)
end

Text 'ANIMAL_NOTE_TITLE' { 'Animal book', 'Tierbuch' }
Text 'ANIMAL_NOTE_NOTHING' { 'Nobody lives here yet.', 'Hier wohnt noch niemand.' }
Text 'ANIMAL_NOTE_LIKES' { 'Favourites', 'Mag am liebsten' }
Text 'ANIMAL_NOTE_HUNGRY' { 'Hungry', 'Hungrig' }
Text 'ANIMAL_NOTE_PREGNANT' { 'Expecting', 'Trächtig' }
Text 'ANIMAL_NOTE_RENAME' { 'Rename', 'Umbenennen' }
Text 'ANIMAL_NOTE_RELEASE' { 'Say goodbye', 'Abschied nehmen' }
Text 'ANIMAL_NOTE_NEW_NAME' { 'What shall it be called?', 'Wie soll es heißen?' }
