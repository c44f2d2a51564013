-- The mailbox, and the letters in which the shops announce their sales. A sale's day is number 0, its discount number 1.
Text 'MAIL_TITLE' { 'Mailbox', 'Briefkasten' }
Text 'MAIL_LETTERS' { 'Letters', 'Briefe' }
Text 'MAIL_DONE' { 'Put away', 'Weglegen' }
Text 'MAIL_DEAR' { 'Dear {p_name},\n', 'Hallo {p_name},\n' }

Text 'MAIL_GROCER_TITLE' { 'Stocktaking at Tuck’s', 'Inventur bei Tuck' }
Text 'MAIL_GROCER_SALE' {
	'I have counted the shelves twice, and both times there was too much on them. \z
		So on the {color Accent}{arg_num_day 0}{color_end} everything is {color Accent}{arg_num 1}% off{color_end}.\n',
	'ich habe die Regale zweimal gezählt, und beide Male lag zu viel drin. \z
		Am {color Accent}{arg_num_day 0}{color_end} ist darum alles {color Accent}{arg_num 1} % billiger{color_end}.\n',
}
Text 'MAIL_GROCER_END' { 'Buy five and you have as good as one for nothing. I checked. This stamp is not included.',
	'Kauf fünf, und eins ist so gut wie geschenkt. Ich hab’s nachgerechnet. Das Porto ist nicht inbegriffen.' }

Text 'MAIL_DEALER_TITLE' { 'Room wanted in the stable', 'Im Stall wird’s eng' }
Text 'MAIL_DEALER_SALE' {
	'My stalls are full, and the goats have opinions. \z
		Trot over on the {color Accent}{arg_num_day 0}{color_end}: beasts and feed are {color Accent}{arg_num 1}% off{color_end}.\n',
	'meine Boxen sind voll, und die Ziegen haben eine Meinung dazu. \z
		Trab am {color Accent}{arg_num_day 0}{color_end} vorbei: Tiere und Futter sind {color Accent}{arg_num 1} % billiger{color_end}.\n',
}
Text 'MAIL_DEALER_END' { 'A taste of the feed is enclosed. It’s for the animals, though your coat could do with it.',
	'Eine Kostprobe vom Futter liegt bei. Sie ist für die Tiere, auch wenn’s deinem Fell nicht schaden würde.' }

Text 'MAIL_INN_TITLE' { 'You will come and eat', 'Du kommst zum Essen' }
Text 'MAIL_INN_SALE' {
	'I saw you from the window. You are too thin. \z
		On the {color Accent}{arg_num_day 0}{color_end} the whole menu is {color Accent}{arg_num 1}% off{color_end}, so there goes your excuse.\n',
	'ich habe dich vom Fenster aus gesehen. Du bist zu dünn. \z
		Am {color Accent}{arg_num_day 0}{color_end} ist die ganze Karte {color Accent}{arg_num 1} % billiger{color_end}, die Ausrede zählt also nicht.\n',
}
Text 'MAIL_INN_END' { 'Sit by me. There will be seconds. That is not a question.',
	'Du sitzt bei mir. Es gibt Nachschlag. Das ist keine Frage.' }
