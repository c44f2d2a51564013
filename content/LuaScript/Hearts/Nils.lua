-- Nils has sailed the seven seas, from the beach.
local play, wait, set, courtship = require 'Play', require 'Wait', require 'Set', require 'Courtship'
local You, Nils = play.Cast('You', 'Nils')

local function TheKraken()
	set.Up(You, Nils, { -27.9, 48.6, music = 'BGM_013' })
	Nils.Serious { 'Off Cape Despair, it was. Midnight. Up it came: a kraken, as long as this!',
		'Vor Kap Kummer war’s. Mitternacht. Da taucht er auf: ein Krake, so lang!', does = 'TalkC' }
	You.Does 'Nod'
	Nils.Surprise { 'You’re still here. People have usually remembered an errand by now.',
		'Du bist ja noch da. Sonst fällt den Leuten an der Stelle eine Besorgung ein.' }
	Nils.Smile { 'Well, that was only its eyelash! The beast itself went from here…',
		'Also, das war nur seine Wimper! Das Vieh selbst reichte von hier …' }
	play.Camera.Shows { at = {-29.5, 1.2, 48.6}, distance = 12, pitch = 16, seconds = 1.5 }
	Nils.Runs(-33, 48.8).Arrives()
	Nils.Faces(You)
	Nils { '…TO HERE! CAN YOU STILL HEAR ME?', '… BIS HIER! HÖRST DU MICH NOCH?', does = 'Cheer' }
	Nils.Runs(-28.6, 48.6).Arrives()
	set.Closer(You, Nils)
	if Nils.Asks({ 'Any questions from the deck?', 'Fragen von Deck?' },
			{ 'What happened next?', 'Und wie ging’s weiter?' },
			{ 'Was it lonely?', 'War er einsam?' }) == 1 then
		Nils.Surprise { 'Next? I’ve never got as far as next. Come back tomorrow, I’ll have remembered.',
			'Weiter? Bis weiter bin ich noch nie gekommen. Komm morgen, dann weiß ich’s wieder.', feels = 'SWEAT' }
	else
		courtship.Pleases()
		Nils.Shy { 'A bit. It waved a lot, and people rowed off. Funny you should ask.',
			'Ein bisschen. Er hat viel gewinkt, und alle sind weggerudert. Komisch, dass du fragst.' }
	end
end

local function TheBay()
	set.Up(You, Nils, { -50, 57, hour = 18, pitch = 12, turn = 14 })
	Nils.Faces 'south'
	play.Pause(0.6)
	play.Camera.Shows { at = {-51.6, 0.9, 68}, distance = 9.5, pitch = 6, turn = 180, dissolves = true }
	play.Pause(1.6)
	play.Camera.Shows { You, Nils, distance = 7.5, pitch = 12, turn = 14, height = 0.5, dissolves = true }
	Nils { 'See that red buoy? Past it lie Cape Despair, the Spice Isles and the Sea of Glass.',
		'Siehst du die rote Boje? Dahinter liegen Kap Kummer, die Gewürzinseln und das Gläserne Meer.' }
	Nils.Sad { 'I expect.', 'Nehme ich an.' }
	You.Feels 'QUESTION'
	Nils.Sad { 'That buoy’s as far as I’ve been. Eskil had to tow me back. I was sick on a seal.',
		'Weiter als bis zur Boje war ich nie. Eskil musste mich zurückschleppen. Ich hab mich auf eine Robbe übergeben.', does = 'Sad' }
	Nils { 'The village had packed me sandwiches, and waved. I had to come home with something.',
		'Das Dorf hatte mir Brote geschmiert und gewinkt. Irgendwas musste ich doch mitbringen.' }
	set.Closer(You, Nils)
	if Nils.Asks(
			{ 'So there’s no kraken. You can have your afternoons back.',
				'Es gibt also keinen Kraken. Du kannst deine Nachmittage zurückhaben.', face = 'Sad' },
			{ 'I didn’t come for the kraken.', 'Ich kam nicht wegen des Kraken.' },
			{ 'You made all that yourself?', 'Das hast du alles selbst erfunden?' }) == 1 then
		courtship.Pleases()
		Nils.Shy { 'Oh. Then what did you… Oh.', 'Oh. Aber weswegen denn … Oh.', does = 'Shy' }
	else
		Nils.Surprise { 'Every tentacle. I never thought of it as making something.',
			'Jeden Fangarm. Dass das auch was ist, hab ich nie bedacht.', feels = 'FLAIR' }
	end
	Nils.Smile { 'Strange. First true thing I’ve told in years, and the jetty’s stopped moving.',
		'Seltsam. Das erste wahre Wort seit Jahren, und der Steg schwankt nicht mehr.' }
end

-- The larger of the Spoons: its middle, and the height of its water.
local POND_X, POND_Z, WATER = -71, 18, 1.6

-- What floats there is put so high above the pond's bed.
local function Depth(x, z) return WATER - CharacterCS.GetGroundPos(Vector3(x, 2, z)).y end

-- The village's own boat is away while they are out in it.
local function Moor(isMoored)
	local boat = ObjectUtil.FindObjectChild(ObjectUtil.GetObjectByName 'MooredBoat', 'Boat')
	ObjectUtil.SetObjectetEnable(boat, isMoored)
end

-- Both sit in the boat, and it takes them across in some seconds.
local function RowsOver()
	local from, to, seconds = POND_X + 1.5, POND_X - 1.5, 5
	local boat
	play.Stage(function()
		Moor(false)
		boat = play.Prop('Boat', from, POND_Z, 0, Depth(from, POND_Z))
		for role, side in pairs { [You] = 0.6, [Nils] = -0.6 } do
			CharacterCS.SetCharaGravity(role.label, false)
			CharacterCS.Warp(role.label, Vector3(from + side, WATER + 0.15, POND_Z), Vector3(0, 0, 0))
			wait.For(function() return CharacterCS.IsWarpEndManualSetKinematic(role.label) end)
			role.KeepsOn 'SitChair'
		end
		play.Camera.Shows { at = {POND_X, 2.2, POND_Z}, distance = 7.5, pitch = 16 }
	end, 1)
	boat.Moves(to, POND_Z, Depth(to, POND_Z), seconds)
	if not wait.IsSkipping() then
		for role, side in pairs { [You] = 0.6, [Nils] = -0.6 } do
			local place = Vector3(to + side, WATER + 0.15, POND_Z)
			CharacterCS.SlideTo(role.label, place, place + Vector3(0, 0, 9), seconds)
		end
	end
	return boat
end

local function Lands(x, z, boat)
	play.Stage(function()
		Moor(true)
		boat.Vanishes()
		for _, role in ipairs { You, Nils } do
			CharacterCS.SetCharaGravity(role.label, true)
			CharacterCS.StopMove(role.label)
			role.Does 'Wait'
		end
		You.Stands(x + 0.7, z, 'southeast')
		Nils.Stands(x - 0.7, z, 'southwest')
		play.Camera.Shows { You, Nils, distance = 7.5, pitch = 16, height = 0.5 }
	end)
end

local function OverTheSpoons()
	local x, z = -70, 24.6
	set.Up(You, Nils, { x, z, hour = 17, distance = 8.5 })
	Nils.Serious { 'The Spoons. Ten metres from shore to shore. I’ve made my will. Step aboard.',
		'Die Löffelteiche. Zehn Meter von Küste zu Küste. Mein Testament ist gemacht. Steig ein.', does = 'Guts' }
	local boat = RowsOver()
	play.Tell { 'The water is like a plate. He is green by the second stroke, and he rows you there and back.',
		'Das Wasser liegt da wie ein Teller. Beim zweiten Schlag ist er grün, und er rudert dich hin und zurück.' }
	Lands(x, z, boat)
	Nils.Sad { 'Land. Dear land. Did you see the size of that duck’s wake?',
		'Land. Liebes Land. Hast du die Bugwelle von dieser Ente gesehen?', does = 'Problem', feels = 'SWEAT' }
	set.Closer(You, Nils)
	Nils { 'You said once that you’d like to see the lilies from the middle. So.',
		'Du wolltest doch mal die Seerosen von der Mitte aus sehen. Darum.' }
	Nils.Shy { 'I wouldn’t cross a puddle for glory. For you I’d do the Saucer.',
		'Für Ruhm fahr ich über keine Pfütze. Für dich sogar über die Untertasse.' }
end

local function TheTrueTale()
	set.Up(You, Nils, { 28.8, 17, hour = 18 })
	Nils { 'No water in sight. Good. I’ve a new tale, and it needs firm ground.',
		'Kein Wasser in Sicht. Gut. Ich hab eine neue Geschichte, und die braucht festen Boden.' }
	Nils { 'There was a man who stood on a beach for years, looking at where he hadn’t been.',
		'Es war einmal ein Mann, der stand jahrelang am Strand und sah dahin, wo er nicht gewesen war.', does = 'TalkA' }
	Nils { 'One day somebody came up behind him, with earth on their boots. And he turned round.',
		'Eines Tages kam von hinten jemand mit Erde an den Stiefeln. Und er drehte sich um.' }
	play.Tell { 'You wait for the kraken.', 'Du wartest auf den Kraken.' }
	set.Closer(You, Nils)
	Nils.Shy { 'That’s all. I’ve told it to myself a hundred times, and it never gets any bigger. It can’t.',
		'Das ist alles. Ich hab sie mir hundertmal erzählt, und sie wird nicht größer. Geht gar nicht.' }
	You.Holds 'Ring'
	Nils { 'This is the smallest lifebelt they make. It goes on a finger.',
		'Das hier ist der kleinste Rettungsring, den es gibt. Er kommt an den Finger.' }
end

function main()
	courtship.Play(You, Nils, {
		TheKraken, TheBay, OverTheSpoons, TheTrueTale,
		goOut = {
			question = { 'Will you go out with me? On foot, for preference.',
				'Willst du mit mir gehen? Am liebsten wirklich gehen.', face = 'Shy' },
			yes = { 'Aye, captain.', 'Aye, Käpt’n.' },
			no = { 'Let’s stay friends.', 'Lass uns Freunde bleiben.' },
			glad = { 'Nobody’s going to believe this one!',
				'Die Geschichte glaubt mir kein Mensch!', face = 'Smile', does = 'HrtTriumph' },
			patient = { 'Contrary winds. I’ll lie at anchor, and hail you of a Sunday.',
				'Gegenwind. Ich bleib vor Anker und ruf sonntags mal rüber.' },
			friends = { 'You sail under another flag, I know. Shipmates, then. The best I ever had.',
				'Du fährst unter anderer Flagge, ich weiß. Dann eben Bordkameraden. Bessere hatte ich nie.', face = 'Smile' },
		},
		marry = {
			question = { 'Will you marry me, and go nowhere with me, for years?',
				'Willst du mich heiraten und mit mir nirgendwohin fahren, jahrelang?', face = 'Shy' },
			yes = { 'All the way.', 'Die ganze Strecke.' },
			no = { 'Not yet, Nils.', 'Noch nicht, Nils.' },
			glad = { 'Land ho. Oh, land ho.', 'Land in Sicht. Ach, Land in Sicht.', face = 'Smile', does = 'Happy' },
			patient = { 'I’m good at waiting on shore. Nobody better.',
				'Am Ufer warten kann ich. Keiner kann das besser.' },
		},
	})
end
