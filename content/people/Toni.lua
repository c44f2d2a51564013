return {
	key = 'Chf', character = 'ChildhoodFriend_Female', name = 'Toni', born = { 0, 12 },
	likes = { 'Strawberry', 'Egg', 'Tulip' },
	about = {
		'Toni Farthing brings the post, and brought you here. Your friend of one childhood summer. Talks faster when fibbing.',
		'Toni Farthing bringt die Post und hat auch dich hergebracht. Ihr kennt euch aus einem Kindersommer. Flunkert in doppeltem Tempo.',
	},
	thanks = { 'For me? I’m usually only the way things get to people.',
		'Für mich? Sonst gehen Päckchen bei mir immer nur durch.' },
	delight = { { 'You remembered! From that one summer!', 'Das weißt du noch! Von dem einen Sommer!' },
		{ 'I’m signing for this one twice.', 'Dafür unterschreibe ich doppelt.' } },
	twice = { 'One delivery a day. I don’t make the rules. I do, actually.',
		'Eine Zustellung pro Tag. Vorschrift. Also, meine.' },
	balloons = {
		{ 'Post! Po-ost!', 'Post ist da-ha!' },
		{ 'Who writes this small?', 'Wer schreibt denn so klein?' },
		{ 'Nearly on time!', 'Fast pünktlich!' },
	},

	home = 'VillageHall', homeAt = 2020,
	wedded = {
		homeAt = 1800,
		{ 730, 'FarmGate', 'SortsLetters' },
		{ 1100, 'FurlongLane', 'SortsLetters' },
		{ 1500, 'LowLane', 'Chats' },
	},
	day = {
		{ 800, 'FarmGate', 'SortsLetters' },
		{ 1100, 'FurlongLane', 'SortsLetters' },
		{ 1500, 'LowLane', 'Chats' },
		{ 1845, 'JettyFoot', 'Stands' },
	},
}
