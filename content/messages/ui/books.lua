-- The encyclopedia and the records.

Text 'BOOK_CROP' { 'Crops', 'Feldfrüchte' }
Text 'BOOK_FLOWER' { 'Flowers', 'Blumen' }
Text 'BOOK_COLLECTION' { 'Finds', 'Funde' }
Text 'BOOK_COOKING' { 'Dishes', 'Gerichte' }
Text 'BOOK_FISHING' { 'Fish', 'Fische' }
Text 'BOOK_ORE' { 'Minerals', 'Gestein' }
Text 'BOOK_ANIMAL' { 'Animals', 'Tiere' }
Text 'BOOK_DAYS' { 'Days to ripen', 'Tage bis zur Reife' }
Text 'BOOK_FORMS' { 'Its varieties', 'Spielarten' }
Text 'BOOK_FIRST_PLACE' { 'First found', 'Erster Fundort' }

Text 'BOOK_AT_ROCKS' { 'Any rock', 'Jeder Felsen' }
Text 'BOOK_AT_WORKSHOP' { 'Gregor’s workshop', 'Gregors Werkstatt' }
Text 'BOOK_IN_FRESH' { 'In the river, the ponds and the hill lakes.', 'Im Fluss, in den Teichen und in den Bergseen.' }
Text 'BOOK_IN_BRACKISH' { 'Where the river meets the sea.', 'Dort, wo der Fluss ins Meer mündet.' }
Text 'BOOK_IN_SEA' { 'In the sea, off the beach and the jetty.', 'Im Meer, vor dem Strand und am Steg.' }
Text 'BOOK_IN_MINE' { 'In the lakes of the mine. The rare ones lie deep.',
	'In den Seen im Bergwerk. Die seltenen weiter unten.' }
Text 'BOOK_ROD_1' { 'Any rod will land it.', 'Dafür reicht jede Angel.' }
Text 'BOOK_ROD_2' { 'A copper rod lands it safely.', 'Mit der Kupferangel bist du auf der sicheren Seite.' }
Text 'BOOK_ROD_3' { 'It calls for an iron rod.', 'Dafür nimmst du besser die Eisenangel.' }
Text 'BOOK_ROD_4' { 'Bring a silver rod, and patience.', 'Bring die Silberangel mit, und Geduld.' }
Text 'BOOK_ROD_5' { 'Only a gold rod is sure to hold it.', 'Nur die Goldangel hält da sicher.' }

Text 'ANIMAL_SKILL_GROWS' { 'Born on your farm. Feed it well, and it will soon be grown.',
	'Kommt auf deinem Hof zur Welt. Gut gefüttert ist es bald groß.' }
Text 'ANIMAL_SKILL_MILK' { 'Gives milk: the fonder she is of you, the more often.',
	'Gibt Milch, und zwar umso öfter, je lieber sie dich hat.' }
Text 'ANIMAL_SKILL_EGGS' { 'Lays eggs. In the incubator, one hatches in three days.',
	'Legt Eier. Im Brutkasten schlüpft nach drei Tagen ein Küken.' }
Text 'ANIMAL_SKILL_WOOL' { 'Gives wool, which Gregor makes into cloth.', 'Gibt Wolle, aus der Gregor Tuch macht.' }
Text 'ANIMAL_SKILL_RIDING' { 'Carries you through the valley, and to the races.',
	'Trägt dich durchs Tal und zum Rennen.' }
Text 'ANIMAL_SKILL_FRIEND' { 'Lives in your house and keeps you company.',
	'Wohnt bei dir im Haus und leistet dir Gesellschaft.' }

Text 'RECORDS_TAB_PROFILE' { 'You', 'Du' }
Text 'RECORDS_TAB_CROP' { 'Harvests', 'Erträge' }
Text 'RECORDS_TAB_TOURNAMENT' { 'Contests', 'Wettbewerbe' }
Text 'RECORDS_TAB_ACHIEVEMENT' { 'Achievements', 'Erfolge' }

Text 'RECORDS_PLAY_TIME' { 'Time played', 'Spielzeit' }
Text 'RECORDS_YEARS' { 'In Dellby', 'In Dellby' }
Text 'RECORDS_PARTNER' { 'Married to', 'Verheiratet mit' }
Text 'RECORDS_CHILD' { 'Child', 'Kind' }
Text 'RECORDS_ANIMALS' { 'Animals in the barn', 'Tiere im Stall' }
Text 'RECORDS_PETS' { 'Pets', 'Haustiere' }
Text 'RECORDS_SHIPPED' { 'Shipped in all', 'Insgesamt verschickt' }
Text 'RECORDS_MOST_MONEY' { 'Fullest purse', 'Vollster Geldbeutel' }
Text 'RECORDS_WINS' { 'Contests won', 'Siege' }

Text 'RECORDS_GATHERED' { 'Brought in', 'Eingebracht' }
Text 'RECORDS_SPECIALTIES' { 'Named a speciality', 'Zur Spezialität ernannt' }
Text 'RECORDS_MILK' { 'Milk', 'Milch' }
Text 'RECORDS_EGGS' { 'Eggs', 'Eier' }
Text 'RECORDS_WOOL' { 'Wool', 'Wolle' }
Text 'RECORDS_CROPS' { 'Crops', 'Feldfrüchte' }
Text 'RECORDS_FLOWERS' { 'Flowers', 'Blumen' }
Text 'RECORDS_WOOD' { 'Wood', 'Holz' }
Text 'RECORDS_FISH' { 'Fish', 'Fische' }
Text 'RECORDS_ORE' { 'Stone and ore', 'Stein und Erz' }
Text 'RECORDS_FINDS' { 'Finds', 'Funde' }
Text 'RECORDS_DAIRY' { 'From the barn', 'Aus dem Stall' }
Text 'RECORDS_DISHES' { 'Dishes', 'Gerichte' }

Text 'RECORDS_FISHING' { 'Fishing contest', 'Wettangeln' }
Text 'RECORDS_EVALUATION' { 'The judging', 'Preisschau' }
Text 'RECORDS_RIDING' { 'Horse race', 'Pferderennen' }
for level, class in ipairs { { 'Beginners', 'Anfänger' }, { 'Old hands', 'Fortgeschrittene' },
	{ 'Champions', 'Meisterklasse' } } do
	Text('RECORDS_LEVEL_' .. level)(class)
end
