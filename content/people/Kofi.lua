return {
	key = 'Unq_13', name = 'Kofi', born = { 3, 12 }, likes = { 'Gold Ore', 'Coconut', 'Black truffle' },
	about = {
		'Kofi Sundry comes by bus on Tuesdays and Fridays with a pack twice his height. Whatever you point at is the last one.',
		'Kofi Sundry kommt dienstags und freitags mit dem Bus und einem Packen, doppelt so hoch wie er. Alles darin ist das letzte Stück.',
	},
	thanks = { 'For me? And I hear it’s the last one!', 'Für mich? Und dabei ist es das letzte, hör ich!' },
	delight = {
		{ 'My friend. Do you know what I could get for this?', 'Mein Herz. Weißt du, was ich dafür kriegen könnte?' },
		{ 'Nothing! It’s not for sale. What a strange feeling.', 'Nichts! Es ist unverkäuflich. Komisches Gefühl.' },
	},
	twice = { 'Another? Then the first wasn’t the last! I’m shocked.',
		'Noch eins? Dann war das erste nicht das letzte! Unerhört.' },
	balloons = {
		{ 'Last one! Very last!', 'Das letzte! Das allerletzte!' },
		{ 'Looking is free. Today.', 'Gucken ist gratis. Heute.' },
		{ 'Never to be repeated!', 'Kommt nie wieder!' },
		{ 'Umbrella? There was one.', 'Schirm? Es gab einen.', weather = 'Rainy' },
		{ 'Stars? Sold out. At last.', 'Sterne? Ausverkauft. Endlich.', chapter = 11, season = 'Spring' },
		{ 'Last bulb in the world!', 'Die letzte Zwiebel der Welt!', season = 'Spring' },
		{ 'Shade! My last shade!', 'Schatten! Mein letzter Schatten!', season = 'Summer' },
		{ 'Last leaf! Fallen by hand!', 'Letztes Blatt! Von Hand gefallen!', season = 'Autumn' },
		{ 'Last snowflake! Hurry!', 'Die letzte Flocke! Schnell!', season = 'Winter' },
	},
}
