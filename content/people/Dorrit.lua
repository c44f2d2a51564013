return {
	key = 'Unq_06', name = 'Dorrit', born = { 2, 2 }, likes = { 'Egg', 'Tomato', 'Orange' },
	about = {
		'Dorrit Tuck sells seed and everything else from four hundred little drawers. She adds up aloud, even feelings.',
		'Dorrit Tuck verkauft Saat und alles andere aus vierhundert kleinen Schubladen. Sie rechnet laut, auch Gefühle.',
	},
	thanks = { 'One present, nought to pay, makes one thank-you.', 'Ein Geschenk zu null, macht ein Dankeschön.' },
	delight = {
		{ 'Lovely, plus thoughtful, plus just what I wanted…', 'Schön, plus aufmerksam, plus genau das Richtige …' },
		{ '…carry the one… oh, I’ve lost count. Thank you!', '… eins im Sinn … ach, verzählt. Danke!' },
	},
	twice = { 'That would make two, and the books say one.', 'Das wären zwei, und gebucht ist eins.' },
	brings = { 'Seed_Tmt_01', 3 },
	balloons = {
		{ '…and seven is thirty-one.', '… und sieben macht einunddreißig.' },
		{ 'Who’s had my pencil?', 'Wer hat meinen Stift?' },
		{ 'Carry the four.', 'Vier im Sinn.' },
		{ 'Closed Wednesdays. Carry on.', 'Mittwochs zu. Null im Sinn.', dayOff = true },
		{ 'Wednesday plus wet:\nnine to five.', 'Mittwoch plus nass:\nneun bis fünf.', wetDayOff = true },
		{ 'Open at nine,\nminus Wednesdays.', 'Offen ab neun,\nminus mittwochs.', closed = true },
		{ 'Umbrellas: one. That’s mine.', 'Schirme: einer. Das ist meiner.', weather = 'Rainy' },
		{ 'Twenty-three ladles, plus spares.', 'Dreiundzwanzig Kellen plus Ersatz.', chapter = 10 },
		{ 'Seed out, coin in. Correct.', 'Saat raus, Münze rein. Stimmt.', season = 'Spring' },
		{ 'Minus two ices. Mine.', 'Minus zwei Eis. Meine.', season = 'Summer' },
		{ 'Plus jam, plus jam, plus jam…', 'Plus Marmelade, plus Marmelade …', season = 'Autumn' },
		{ 'Nought degrees. Carry nought.', 'Null Grad. Null im Sinn.', season = 'Winter' },
	},

	home = 'GeneralShop', day = {}, opens = { 9, 17 }, dayOff = { 'Wednesday', 'Sundial', 'Sits' },
	-- While the newcomer is on the way to greet her, on the first day.
	otherDays = { { flag = 213, unless = 214, inAnyWeather = true, homeAt = 2120, { 600, 'ShopFront', 'Stands' } } },
}
