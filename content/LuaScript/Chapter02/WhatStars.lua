-- Nobody has heard of any stars. Some of them have a reason.
local play, chat, story = require 'Play', require 'Chat', require 'Story'

local ANSWERS_WANTED = 8

local answers = {
	Caspar = {
		{ 'Stars? We have no stars. We don’t even have a good review.',
			'Sterne? Wir haben keine Sterne. Nicht mal eine gute Kritik.', face = 'Sad' },
		{ 'Gran says never to look under the pot, so I can’t speak for there.',
			'Unter den Topf darf ich nicht gucken, sagt Oma. Da kann ich also nichts versprechen.' },
	},
	Hedda = { { 'How big?', 'Wie groß?' }, { 'No measurements, no star.', 'Ohne Maße kein Stern.', does = 'Denial' } },
	Ivo = {
		{ 'I, um. No. People don’t tell me things.', 'Ich, äh. Nein. Menschen erzählen mir nichts.', face = 'Shy' },
		{ 'The hens have been very smug, though.', 'Die Hennen tun allerdings sehr wichtig.' },
	},
	Trudy = {
		{ 'Bet you a cabbage you don’t find one.', 'Wetten, du findest keinen? Um einen Kohlkopf.', face = 'Proud' },
		{ 'And bananas grow here in winter because we’re good. Next question.',
			'Und Bananen im Winter haben wir, weil wir gut sind. Nächste Frage.' },
	},
	Nils = {
		{ 'I steered by one once, through forty-foot waves!',
			'Nach einem bin ich mal gesteuert, durch zwölf Meter hohe Wellen!', face = 'Proud' },
		{ 'Well, along the jetty. It’s oddly bright there.',
			'Na gut, den Steg entlang. Da ist es seltsam hell.', face = 'Shy' },
	},
	Osbert = {
		{ '“Who counts the stars will drop his beans.”',
			'„Wer die Sterne zählt, dem die Bohne fehlt.“', face = 'Serious' },
		{ 'Very old saying. Since about now.', 'Uralte Bauernregel. Seit eben.' },
	},
	Maud = {
		{ 'WHAT STARS, DEAR?', 'WAS DENN FÜR STERNE, KINDCHEN?', face = 'Surprise', feels = 'SWEAT' },
		{ 'THERE IS NOTHING IN THE ORCHARD.', 'IM OBSTGARTEN IST NICHTS.', face = 'Shy' },
	},
	Gregor = {
		{ 'Don’t stock them. Could get you one by Thursday.', 'Führ ich nicht. Könnte ich bis Donnerstag besorgen.' },
		{ 'Didn’t say which.', 'Welchen, hab ich nicht gesagt.' },
	},
	Dorrit = {
		{ 'Seven, for fifty years, at three per cent… oh, you poor thing.',
			'Sieben Stück, fünfzig Jahre, drei Prozent … ach, du {gender_pl Ärmster|Ärmste}.', face = 'Surprise' },
		{ 'All I know is that some people here never buy candles.',
			'Ich weiß nur, dass manche hier nie Kerzen kaufen.' },
	},
	Ulf = {
		{ 'No stars down the mine. Himself wouldn’t like it.',
			'Im Berg sind keine Sterne. Das hätte der Alte nicht gern.', face = 'Shy' },
		{ 'I only go in to say good night. To nobody.',
			'Ich geh nur rein, um gute Nacht zu sagen. Niemandem.', feels = 'SWEAT' },
	},
	Felix = {
		{ 'NEWCOMER SEES STARS. Village Baffled.', 'NEUZUGANG SIEHT STERNE. Dorf ratlos.', face = 'Amazed' },
		{ 'EDITOR KNOWS NOTHING, Hates It.', 'REDAKTEUR WEISS NICHTS und leidet.', face = 'Sad' },
	},
	Rosalba = {
		{ 'What stars? You’re seeing things. It’s hunger.',
			'Was für Sterne? Du siehst Sachen. Das ist der Hunger.', face = 'Serious', feels = 'SWEAT' },
		{ 'And keep away from my pot.', 'Und bleib von meinem Topf weg.' },
	},
	Bruna = {
		{ 'What stars? There’s only straw in that nest. Warm straw.',
			'Was für Sterne? In dem Nest ist nur Stroh. Warmes Stroh.', face = 'Surprise', feels = 'SWEAT' },
		{ 'You hadn’t mentioned a nest? Good. Walk on.', 'Von einem Nest war gar nicht die Rede? Brav. Hü.' },
	},
	Eskil = { { 'Mm.', 'Mm.' }, { 'Mm.', 'Mm.', face = 'Sad', feels = 'SILENCE' } },
	Winnie = {
		{ 'Asking questions is terrible for the liver, dear.',
			'Fragen ist ganz schlecht für die Leber, Liebes.', face = 'Smile' },
		{ 'My spring is perfectly natural, and that is just a sock.',
			'Meine Quelle ist ganz natürlich, und das ist bloß eine Socke.', face = 'Shy', feels = 'SWEAT' },
	},
}

-- Once there are enough, nobody needs to be asked, though the others have their answers ready. True when this was the last.
local function CountAnswer()
	local first, last, before = story.FirstAskedAboutStars, story.LastAskedAboutStars, 0
	for flag = first, last do
		if story.Has(flag) then before = before + 1 end
	end
	local left = ANSWERS_WANTED - before - 1
	if left > 0 then
		Message.SetArgNum(left)
		play.Tell { 'You have {plural 0 villager|villagers} left to ask.',
			'Noch {plural 0 Antwort|Antworten}, dann hast du genug gefragt.' }
	elseif before <= last - first then
		play.Tell { 'Eight people, and not one star. Toni should hear of this.',
			'Acht Leute und kein einziger Stern. Das sollte Toni erfahren.' }
		for flag = first, last do story.Set(flag) end
		return true
	end
	return false
end

function main()
	local villager, You = play.CastTarget()
	chat.Greet(villager, You)
	if not GameInfo.GetEventFlag(villager.person.met) then chat.Chat(villager) end
	play.Tell { 'You ask about the stars.', 'Du fragst nach den Sternen.' }
	chat.Say(villager, answers[villager.person.name])
	local wasLast = CountAnswer()
	play.Curtain()
	if wasLast then
		play.TaskDone 'Que_Ch02_02'
		play.Task 'Que_Ch02_07'
	end
	GameInfo.AfterDailyTalk(Target)
end
