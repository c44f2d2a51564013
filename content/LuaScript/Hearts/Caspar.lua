-- Caspar has a notebook of things that aren't soup. All of it happens in the inn.
local play, set, courtship = require 'Play', require 'Set', require 'Courtship'
local You, Caspar = play.Cast('You', 'Caspar')

local function AtTheTable(prop, music)
	set.Up(You, Caspar, { 0, 298.3, prop = prop, behind = 0.75, music = music, distance = 6.3, pitch = 22 })
end

local function NotSoup()
	AtTheTable('Dish', 'BGM_013')
	Caspar.Serious { 'Gran’s having her nap. We have twenty minutes. You saw nothing.',
		'Oma hält Mittagsschlaf. Wir haben zwanzig Minuten. Du hast nichts gesehen.' }
	You.Faces 'north'
	play.Tell { 'Something golden is standing up in a dish, all by itself.',
		'Etwas Goldenes steht in einer Form. Ganz von allein.' }
	You.Faces(Caspar)
	Caspar.Shy { 'It’s an onion soufflé. You can’t pour it. You’d need a, a fork.',
		'Ein Zwiebelsoufflé. Man kann es nicht gießen. Man braucht eine, eine Gabel.', does = 'Shy' }
	Caspar { 'Nothing in this house has needed a fork for fifty years.',
		'In diesem Haus hat seit fünfzig Jahren nichts eine Gabel gebraucht.' }
	set.Closer(You, Caspar)
	if Caspar.Asks({ 'Well? Be gentle, the onions can hear.', 'Und? Sag’s schonend, die Zwiebeln hören mit.' },
			{ 'It’s wonderful.', 'Es ist herrlich.' },
			{ 'It needs salt.', 'Da fehlt Salz.' }) == 1 then
		Caspar.Smile { 'Did you hear that? You didn’t go in vain!',
			'Habt ihr das gehört? Es war nicht umsonst!', does = 'Happy' }
	else
		courtship.Pleases()
		Caspar.Smile { 'A criticism! Of my own cooking! Oh, do say another.',
			'Eine Kritik! An meinem eigenen Essen! Oh, sag noch eine.', does = 'Happy' }
	end
	Caspar.Shy { 'You’re the first who knows. It’s much lighter, carried by two.',
		'Außer dir weiß es niemand. Zu zweit trägt es sich viel leichter.' }
end

local function TheFlop()
	AtTheTable 'Flop'
	Caspar.Sad { 'I served it. To people. Then Ulf shut the door, and it sighed and sat down.',
		'Ich hab’s serviert. Leuten. Dann hat Ulf die Tür zugemacht, und es hat geseufzt und sich gesetzt.', does = 'Sad' }
	Caspar.Sad { 'Midge gave it a two. Gregor asked if he could have it for a hinge.',
		'Midge gab ihm zwei von zehn. Gregor wollte es als Dichtung haben.' }
	Caspar.Sad { 'Eleven onions trusted me.', 'Elf Zwiebeln haben mir vertraut.', feels = 'DULL' }
	You.Faces 'north'
	You.Does 'Commit'
	play.Tell { 'You pick up the fork. It takes a quarter of an hour, and most of your jaw.',
		'Du greifst zur Gabel. Es kostet dich eine Viertelstunde und fast den Kiefer.' }
	You.Faces(Caspar)
	Caspar.Surprise { 'You ate the corner. Even I couldn’t cut the corner.',
		'Du hast den Rand gegessen. Den hab nicht mal ich klein gekriegt.', feels = 'SURPRISE' }
	set.Closer(You, Caspar)
	Caspar.Shy { 'An empty dish came back. So, strictly speaking, it was a success.',
		'Die Form kam leer zurück. Streng genommen war es also ein Erfolg.' }
	Caspar.Smile { 'I’ll try again tomorrow. And put felt on that door.',
		'Morgen versuch ich’s wieder. Und kleb Filz an die Tür.', does = 'Guts' }
end

local function OnTheMenu()
	AtTheTable 'Dish'
	Caspar.Smile { 'Gran found the notebook. She read it standing up. Then she fetched the chalk.',
		'Oma hat das Heft gefunden. Sie hat es im Stehen gelesen. Dann hat sie die Kreide geholt.' }
	play.Tell { 'The menu has always said “Soup”. Below that it now says “Soufflé {p_name}”.',
		'Auf der Tafel stand immer „Suppe“. Darunter steht jetzt „Soufflé {p_name}“.' }
	You.Feels 'SURPRISE'
	Caspar.Shy { 'She said to name it after whatever made it rise. I thought of saying eggs.',
		'Ich sollte es nach dem benennen, wovon es aufgeht. Ich hab kurz überlegt, Eier zu sagen.', does = 'Shy' }
	set.Closer(You, Caspar)
	Caspar { 'I apologise to everything, you know. Carrots. Doors.',
		'Ich entschuldige mich ja bei allem. Bei Möhren. Bei Türen.' }
	Caspar.Serious { 'But I’m very fond of you, and I’m not sorry at all.',
		'Aber ich hab dich sehr gern, und es tut mir kein bisschen leid.' }
end

local function FortyBuns()
	AtTheTable('Buns', 'BGM_013')
	Caspar.Surprise { 'Don’t bite anything! I mean, do. But thoughtfully.',
		'Nirgends reinbeißen! Also, doch. Aber mit Bedacht.', feels = 'SWEAT' }
	Caspar.Sad { 'There was one special bun. I marked it with a currant. Then I thought the others looked left out.',
		'Ein Brötchen war besonders. Ich hab es mit einer Rosine markiert. Dann taten mir die anderen leid.', does = 'Problem' }
	play.Tell { 'There are forty buns, and forty currants. You begin at the left.',
		'Es sind vierzig Brötchen und vierzig Rosinen. Du fängst links an.' }
	play.Stage(function() Sound.PlayBGM(SoundId.BGM_012) end, 1)
	Caspar.Sad { 'Thirty-eight. Thirty-nine. Oh no. Did I give one to the mayor?',
		'Achtunddreißig. Neununddreißig. Oh nein. Hab ich der Bürgermeisterin eins gegeben?' }
	play.Sound 'COIN'
	You.Feels 'FLAIR'
	You.Holds 'Ring'
	play.Tell { 'The fortieth goes clink.', 'Das vierzigste macht Kling.' }
	set.Closer(You, Caspar)
	Caspar.Shy { 'You went through all of them with me. That’s really all I was going to ask. Only for longer.',
		'Du hast alle mit mir durchgestanden. Mehr wollte ich eigentlich gar nicht fragen. Nur eben für länger.' }
end

function main()
	courtship.Play(You, Caspar, {
		NotSoup, TheFlop, OnTheMenu, FortyBuns,
		goOut = {
			question = { 'Would you go out with me? I’d bring something to eat.',
				'Würdest du mit mir gehen? Ich bring auch was zu essen mit.', face = 'Shy' },
			yes = { 'Yes, Caspar.', 'Ja, Caspar.' },
			no = { 'Let’s stay friends.', 'Lass uns Freunde bleiben.' },
			glad = { 'Oh! Nobody shut a door. I want to stay this high.',
				'Oh! Jetzt bitte keine Tür zumachen. Ich will so hoch bleiben.', face = 'Smile', does = 'Happy' },
			patient = { 'Of course. Some things want a low oven. I’ll look in on a Sunday.',
				'Natürlich. Manches braucht kleine Hitze. Ich schau sonntags mal nach.' },
			friends = { 'You’re spoken for, I know. It keeps, as friendship. And the name stays on the board.',
				'Du bist vergeben, ich weiß. Als Freundschaft hält es sich gut. Und der Name bleibt an der Tafel.',
				face = 'Smile' },
		},
		marry = {
			question = { 'Will you marry me? The ring will wash.',
				'Willst du mich heiraten? Den Ring kann man abspülen.', face = 'Shy' },
			yes = { 'Yes, crumbs and all.', 'Ja, mit allen Krümeln.' },
			no = { 'Not yet, Caspar.', 'Noch nicht, Caspar.' },
			glad = { 'I’m not crying. It’s the… there isn’t an onion anywhere, is there?',
				'Ich weine nicht. Das sind die … hier ist nirgends eine Zwiebel, oder?', face = 'Smile', does = 'Happy' },
			patient = { 'Nobody should decide on forty buns. I’ll keep it warm.',
				'Nach vierzig Brötchen soll man nichts entscheiden. Ich stell die Frage warm.' },
		},
	})
end
