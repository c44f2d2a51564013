-- The ending roll.
Text 'ENDROLL_OPENING' { 'Dellby, Holding Still\n{size 44}twenty photographs by Otto Blink{size_end}',
	'Dellby hält still\n{size 44}zwanzig Fotografien von Otto Blink{size_end}' }
Text 'ENDROLL_THANKS' { 'Thank you for living with us\n{size 44}The turnips will want water in the morning.{size_end}',
	'Danke, dass du bei uns bist\n{size 44}Morgen früh wollen die Rüben gegossen werden.{size_end}' }

-- A block has up to three entries, each a job in English and German, and who did it.
local function Block(label, ...)
	local texts = { {}, {} }
	for i, entry in ipairs { ... } do
		for language, lines in ipairs(texts) do
			lines[i] = ('{color Gold}{size 32}%s{size_end}{color_end}\n%s'):format(entry[language],
				entry[2 + language] or entry[3])
		end
	end
	Text(label) { table.concat(texts[1], '\n\n\n'), table.concat(texts[2], '\n\n\n') }
end

local flash = { 'Held the flash, and is in none of the pictures',
	'Hielt den Blitz und ist auf keinem Bild', '{p_name}' }
Block('ENDROLL_FARM', { 'Bought for one coin', 'Gekauft für eine Münze', '{p_ranch}' }, flash, {
	'Post, and the thumb', 'Post und Daumen', 'Toni Farthing',
})
Block('ENDROLL_WEDDING', { 'Carried unanimously', 'Einstimmig angenommen', '{p_name} & {m_name}' }, flash, {
	'Invitations, delivered', 'Einladungen, zugestellt', 'Toni Farthing',
})
Block('ENDROLL_NAMES_2', { 'Proposed', 'Beantragt von', 'Honoria Pell' }, {
	'Seconded', 'Schließt sich an', 'Honoria Pell',
}, { 'Marked out of ten', 'Bewertet von', 'Midge Tuck' })
Block('ENDROLL_NAMES_3', { 'Soup', 'Suppe', 'Rosalba Dill' }, {
	'Apologies to the vegetables', 'Entschuldigungen beim Gemüse', 'Caspar Dill',
}, { 'Sums', 'Summen', 'Dorrit Tuck' })
Block('ENDROLL_NAMES_4', { 'Sets promised for Thursday', 'Bauten für Donnerstag versprochen', 'Gregor Plumb' }, {
	'Sets built', 'Bauten gebaut', 'Hedda Plumb',
}, { 'EDITOR THANKED, Says Little', 'DANK AN REDAKTEUR, der schweigt', 'Felix Scrivens' })
Block('ENDROLL_NAMES_5', { 'Animals', 'Tiere', 'Bruna Fenn' }, {
	'Interpreter to the animals', 'Dolmetscher der Tiere', 'Ivo Fenn',
}, { 'Would not get up', 'Stand nicht auf', 'Duchess', 'Herzogin' })
Block('ENDROLL_NAMES_6', { 'Ancient sayings, all new', 'Uralte Bauernregeln, alle neu', 'Osbert Furlong' }, {
	'WHISPERING', 'GEFLÜSTER', 'Maud Furlong',
}, { 'Bet that you wouldn’t read this far', 'Wettet, dass du nicht bis hier liest', 'Trudy Furlong' })
Block('ENDROLL_NAMES_7', { 'Mm', 'Mm', 'Eskil Gannet' }, {
	'Stunts at sea (from the shore)', 'Stunts auf See (vom Ufer aus)', 'Nils Okoro',
}, { 'Glass; left before this was shown', 'Glas; ging vor dem Abspann', 'Paloma Gannet' })
Block('ENDROLL_NAMES_8', { 'Lighting', 'Beleuchtung', 'Ulf Cobb' }, {
	'Medical advice, about other people', 'Ärztlicher Rat, über andere Leute', 'Winnie Cobb',
}, { 'The very last one', 'Das allerletzte Stück', 'Kofi Sundry' })
Block('ENDROLL_NAMES_9', { 'With regret', 'Mit Bedauern', 'Mr Eventide', 'Herr Eventide' }, {
	'Agreed; objected', 'Zustimmung; Einspruch', 'Tick; Cross',
}, { 'Ate the rest of this list', 'Fraß den Rest dieser Liste', 'Blot' })

local unharmed = {
	'No turnip was harmed', 'Keine Rübe kam zu Schaden', 'that wasn’t asking for it', 'die es nicht darauf anlegte',
}
Block('ENDROLL_LAST_STORY', { 'The dark', 'Das Dunkel', 'Himself', 'Der Alte persönlich' }, unharmed, {
	'In memory of', 'Im Gedenken an', 'Widow Amsel, who never asked', 'die Witwe Amsel, die nie fragte',
})
for name, words in pairs {
	Toni = { 'Address known', 'Empfänger bekannt', 'and not moving', 'und nicht verzogen' },
	Trudy = { 'The bet', 'Die Wette', 'Fifty years. Both expect to win.', 'Fünfzig Jahre. Beide rechnen mit Sieg.' },
	Hedda = { 'Measured twice', 'Zweimal gemessen', 'Fits.', 'Passt.' },
	Nils = { 'Of all his tales', 'Von all seinen Geschichten', 'this is the true one', 'ist das die wahre' },
	Paloma = { 'Return ticket', 'Rückfahrkarte', 'expired', 'verfallen' },
	Ivo = { 'Said in one go', 'Am Stück gesagt', 'and to a person', 'und zu einem Menschen' },
	Caspar = { 'Serves two', 'Für zwei Personen', 'Keeps indefinitely', 'Unbegrenzt haltbar' },
} do Block('ENDROLL_LAST_' .. name, unharmed, words) end
