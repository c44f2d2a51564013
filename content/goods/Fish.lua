-- Fish. A fish's tier is also the rod that lands it safely, and gives its worth; its stars are its size.
-- The look is a shape (Spindle, Ribbon or Shell), the length and depth in metres, and the colours of back and belly.
local goods = Include 'goods/Goods'
local fish = goods.Family()

local WORTH = { 50, 80, 130, 200, 320 }
local family

-- What tells some families and fish apart, besides their colours.
local marks = {
	Pc = { striped = true, fins = '#D9743F' },
	Cf = { whiskers = true },
	Cp = { whiskers = true },
	Lb = { claws = true },
	Tn = { fins = '#E8C050' },
	Tp_03 = { whiskers = true },
	Cd_03 = { whiskers = true },
	Dr_02 = { fins = '#D98A62' },
	Dr_03 = { fins = '#DB4F3A' },
	Cp_03 = { whiskers = true, fins = '#EE8A5A' },
	Tn_02 = { striped = true },
	Rt_02 = { fins = '#A0629A' },
}

-- Each next member of a family is one tier higher.
local function Family(code, water, tier, seasons, shape, depth)
	family = { code = code, water = water, tier = tier, seasons = goods.Seasons(seasons), shape = shape, depth = depth }
end

local function Fish(number, colors, en, de, enLine, deLine)
	local name, tier = ('%s_%02d'):format(family.code, number), family.tier
	local back, belly, spots = colors:match '^(%S+) (%S+) ?(%S*)$'
	local mark = marks[name] or marks[family.code] or {}
	family.tier = tier + 1
	fish.Write('Fish_' .. name, en, de, enLine, deLine, {
		items = goods.Grades('FishLv%d_' .. name), category = 'Fish',
		subcategory = 'Fish_' .. name, kind = 'Fish_' .. family.code,
		model = ('Ob_fis_%s_01_%02d'):format(family.code:lower(), number),
		worth = WORTH[tier], tier = tier, water = family.water,
		seasons = family.seasons, shape = family.shape, length = 0.22 + 0.09 * tier,
		depth = family.depth, color = back, belly = belly,
		spots = spots ~= '' and spots or nil, fins = mark.fins,
		striped = mark.striped, whiskers = mark.whiskers, claws = mark.claws,
	})
end

Family('Cc', 'Fresh', 1, 'all', 'Spindle', 0.42)
Fish(1, '#A98F4E #EBD9A0', 'Crucian|s', 'Karausche|n',
	'At home in any puddle.',
	'In jeder Pfütze zu Hause.')
Fish(2, '#66793F #D9CF86', 'Tench', 'Schleie|n',
	'The other fish are said to consult it.',
	'Die anderen Fische sollen sie um Rat fragen.')
Fish(3, '#F08A34 #FBD48A', 'Goldfish', 'Goldfisch|e',
	'Won at a fair long ago, and doing well.',
	'Vor Jahren auf dem Jahrmarkt gewonnen und gut im Futter.')
Family('Dr', 'Fresh', 1, 'all', 'Spindle', 0.3)
Fish(1, '#8AA0A6 #F0F2EC', 'Dace', 'Hasel',
	'A silver flick in the shallows.',
	'Ein silbernes Zucken im Flachen.')
Fish(2, '#6F8F9C #F2E9DE', 'Roach', 'Rotauge|n',
	'Red-eyed from never sleeping.',
	'Hat rote Augen, weil es nie schläft.')
Fish(3, '#A8924D #F3C9A0', 'Rudd', 'Rotfeder|n',
	'It dresses up from the fins.',
	'Macht sich von den Flossen her fein.')
Family('Tp', 'Fresh', 1, 'SpSu', 'Spindle', 0.25)
Fish(1, '#A49474 #EFE6D0 #66573F', 'Gudgeon|s', 'Gründling|e',
	'It believes every worm it is told.',
	'Glaubt jedem Wurm.')
Fish(2, '#74846C #E9E6D2', 'Chub', 'Döbel',
	'It eats cherries, if they fall right.',
	'Frisst Kirschen, wenn sie richtig fallen.')
Fish(3, '#A17C47 #F0DDB0', 'Barbel|s', 'Barbe|n',
	'A moustache with a fish behind it.',
	'Ein Schnurrbart mit Fisch dahinter.')
Family('Pc', 'Fresh', 1, 'AuWi', 'Spindle', 0.34)
Fish(1, '#9B9465 #E8E2C0 #5C5838', 'Ruffe|s', 'Kaulbarsch|e',
	'Small, prickly and in a mood.',
	'Klein, stachlig und schlecht gelaunt.')
Fish(2, '#7C9A52 #F1E3B0 #3F5A34', 'Perch', 'Barsch|e',
	'It goes hunting in striped pyjamas.',
	'Geht im gestreiften Schlafanzug auf die Jagd.')
Fish(3, '#7E8E7A #EDEEE2 #4B584B', 'Zander', 'Zander',
	'It works the late shift.',
	'Hat immer Spätschicht.')
Family('Rt', 'Fresh', 2, 'SpAu', 'Spindle', 0.28)
Fish(1, '#9A8A5C #F2DDB4 #C5503F', 'Trout', 'Forelle|n',
	'It stands still by swimming very hard.',
	'Steht still, indem sie sehr schnell schwimmt.')
Fish(2, '#8E8CA8 #ECE8EE #55526E', 'Grayling|s', 'Äsche|n',
	'It smells faintly of thyme.',
	'Duftet ganz leicht nach Thymian.')
Fish(3, '#56706E #EE8E5A #F7E6C8', 'Char', 'Saibling|e',
	'Left over from the ice age, and blushing.',
	'Von der Eiszeit übrig geblieben und etwas rot dabei.')
Family('Cp', 'Fresh', 2, 'SpSu', 'Spindle', 0.38)
Fish(1, '#94773F #E9CE8C', 'Carp', 'Karpfen',
	'Older than the bridge, and slower.',
	'Älter als die Brücke und langsamer.')
Fish(2, '#7D7553 #E6D6A2 #F6EDCF', 'Mirror carp', 'Spiegelkarpfen',
	'Few scales, all of them polished.',
	'Wenige Schuppen, aber alle poliert.')
Fish(3, '#FAF3E6 #FCF7EC #E2552F', 'Koi', 'Koi|s',
	'Somebody once paid a fortune to lose it.',
	'Jemand hat einmal ein Vermögen bezahlt, um ihn zu verlieren.')
Family('Bc', 'Fresh', 2, 'SuAu', 'Spindle', 0.48)
Fish(1, '#93835C #E5D8B2', 'Bream', 'Brasse|n',
	'From the front there is hardly any of it.',
	'Von vorn ist kaum etwas an ihr dran.')
Fish(2, '#A3B2BA #F4F6F2', 'Silver bream', 'Güster|n',
	'A dinner plate that got away.',
	'Ein Essteller, der entkommen ist.')
Family('Pn', 'Fresh', 3, 'AuWi', 'Spindle', 0.2)
Fish(1, '#86A05C #EEEBC0 #53683A', 'Pickerel|s', 'Grashecht|e',
	'A pike in training.',
	'Ein Hecht in der Lehre.')
Fish(2, '#5F8250 #E8E9C2 #DCE3A0', 'Pike', 'Hecht|e',
	'It smiles with seven hundred teeth.',
	'Lächelt mit siebenhundert Zähnen.')
Fish(3, '#3F6350 #D9DFC0 #E6C267', 'Great pike', 'Riesenhecht|e',
	'The one that always got away.',
	'Der, der immer entwischt ist.')
Family('Cf', 'Fresh', 3, 'Su', 'Spindle', 0.24)
Fish(1, '#7A664F #DCCBA8 #4D4033', 'Bullhead|s', 'Groppe|n',
	'Mostly head, and that made up.',
	'Fast nur Kopf, und den setzt sie durch.')
Fish(2, '#4E5560 #D3D3C8', 'Catfish', 'Wels|e',
	'It has swallowed at least one boot.',
	'Hat mindestens einen Stiefel verschluckt.')

Family('Gb', 'Brackish', 1, 'all', 'Spindle', 0.25)
Fish(1, '#B09E7C #EFE5CC #77664A', 'Goby|Gobies', 'Grundel|n',
	'It sits on the bottom and has opinions.',
	'Sitzt am Grund und denkt sich ihren Teil.')
Fish(2, '#6E675F #CFC6B6 #3E3934', 'Rock goby|Rock gobies', 'Felsengrundel|n',
	'Often taken for a stone, and glad of it.',
	'Wird oft für einen Stein gehalten und ist froh darüber.')
Family('Pw', 'Brackish', 1, 'SpSu', 'Shell', 0.2)
Fish(1, '#E3B8A2 #F7E3D6', 'Shrimp|s', 'Krabbe|n',
	'It leaves every room backwards.',
	'Verlässt jeden Raum rückwärts.')
Fish(2, '#EE9478 #FAD9C6', 'Prawn|s', 'Garnele|n',
	'A shrimp that has done well for itself.',
	'Eine Krabbe, die es zu etwas gebracht hat.')
Family('Mf', 'Brackish', 2, 'SpWi', 'Spindle', 0.26)
Fish(1, '#7F909A #EEF0EC', 'Mullet|s', 'Meeräsche|n',
	'It jumps for no reason anyone has found.',
	'Springt, ohne dass je einer den Grund fand.')
Fish(2, '#DD7060 #F9DCC8', 'Red mullet|s', 'Rotbarbe|n',
	'Sunset-coloured at any hour.',
	'Zu jeder Stunde abendrot.')
Family('We', 'Brackish', 2, 'SuAu', 'Ribbon', 0.1)
Fish(1, '#BFD2CC #F0F6F2', 'Elver|s', 'Glasaal|e',
	'It crossed an ocean, and you can see through it.',
	'Hat einen Ozean durchquert und ist leicht zu durchschauen.')
Fish(2, '#5B6444 #D9D39C', 'Eel|s', 'Aal|e',
	'Caught is not the same as held.',
	'Gefangen ist noch lange nicht festgehalten.')
Fish(3, '#5A6270 #D5D8DA', 'Conger|s', 'Meeraal|e',
	'It goes on for some time.',
	'Er zieht sich.')
Family('Bs', 'Brackish', 3, 'AuWi', 'Spindle', 0.27)
Fish(1, '#7C97A0 #F2F1E8 #3F4C54', 'Sea trout', 'Meerforelle|n',
	'A trout that has seen the world.',
	'Eine Forelle, die die Welt gesehen hat.')
Fish(2, '#6E8798 #F2A88C #3C4A56', 'Salmon', 'Lachs|e',
	'On its way home, uphill.',
	'Auf dem Heimweg, bergauf.')

Family('Sd', 'Sea', 1, 'all', 'Spindle', 0.22)
Fish(1, '#5E8CA8 #F1F4F2 #35506A', 'Sardine|s', 'Sardine|n',
	'Alone for the first time in its life.',
	'Zum ersten Mal im Leben allein.')
Fish(3, '#4F7C94 #E9F0F0', 'Herring|s', 'Hering|e',
	'Not red. That is another story.',
	'Das Silber der kleinen Leute.')
Family('Cd', 'Sea', 2, 'AuWi', 'Spindle', 0.26)
Fish(1, '#B7AE94 #F7F4EA', 'Whiting', 'Wittling|e',
	'Mild in every respect.',
	'In jeder Hinsicht mild.')
Fish(2, '#7D8490 #F0F0EC #3B3F48', 'Haddock', 'Schellfisch|e',
	'The dark spot is a thumbprint, they say.',
	'Der dunkle Fleck soll ein Daumenabdruck sein.')
Fish(3, '#96905F #F1EDD8 #645F3A', 'Cod', 'Kabeljau|e',
	'It strokes its small beard and takes the bait.',
	'Streicht sich das Bärtchen und beißt an.')
Family('Sb', 'Sea', 2, 'SpSu', 'Spindle', 0.42)
Fish(1, '#DC9A94 #F9E9E2', 'Sea bream', 'Meerbrasse|n',
	'Rosy, as if just back from a walk.',
	'Rosig wie nach einem Spaziergang.')
Fish(2, '#97A6B0 #F4F3EA #F0C04F', 'Gilthead|s', 'Goldbrasse|n',
	'It never takes off its golden spectacles.',
	'Setzt die goldene Brille niemals ab.')
Fish(4, '#66798A #EDF0F0', 'Sea bass', 'Wolfsbarsch|e',
	'It likes the surf and a good fight.',
	'Mag die Brandung und einen guten Kampf.')
Family('Tn', 'Sea', 4, 'SuAu', 'Spindle', 0.32)
Fish(2, '#47709A #E8EEF2 #28405E', 'Bonito|s', 'Bonito|s',
	'Striped for speed.',
	'Die Streifen machen ihn schneller.')
Fish(3, '#2F4C7A #DFE6EC', 'Tuna', 'Thunfisch|e',
	'It has never once stood still until now.',
	'Hat bis eben noch nie stillgehalten.')
Family('Lb', 'Sea', 3, 'SpWi', 'Shell', 0.26)
Fish(1, '#F0A074 #FBDDBF', 'Langoustine|s', 'Kaisergranat|e',
	'Slim, orange and well armed.',
	'Schlank, orange und gut bewaffnet.')
Fish(2, '#C9493A #EFA184', 'Lobster|s', 'Hummer',
	'Don’t shake hands.',
	'Gib ihm lieber nicht die Hand.')
Family('Ds', 'Sea', 5, 'Wi', 'Ribbon', 0.14)
Fish(1, '#C6D2DC #F4F7FA #DB5A4B', 'Oarfish', 'Riemenfisch|e',
	'So Nils was telling the truth.',
	'Nils hat also doch nicht geflunkert.')

Family('Aw', 'Mine', 1, 'all', 'Spindle', 0.22)
Fish(1, '#E5C6BC #FAEEE8', 'Cave loach|es', 'Höhlenschmerle|n',
	'It has heard of daylight.',
	'Hat schon mal von Tageslicht gehört.')
Fish(2, '#CBD3E0 #F6F7FA', 'Cave minnow|s', 'Höhlenelritze|n',
	'Pale as a drip.',
	'Blass wie ein Tropfstein.')
Fish(3, '#F0CBC8 #FCF0EC', 'Blind barb|s', 'Blindbarbe|n',
	'It knows every stone by name.',
	'Kennt jeden Stein beim Namen.')
family.shape, family.depth = 'Ribbon', 0.1
Fish(4, '#B7A9C6 #EFEAF4', 'Cave eel|s', 'Höhlenaal|e',
	'Ulf takes it for a length of the dark.',
	'Ulf hält ihn für ein Stück Dunkelheit.')
family.shape, family.depth = 'Spindle', 0.18
Fish(5, '#6B6F76 #DADBD6 #EDE9DC', 'Sturgeon|s', 'Stör|e',
	'It was here before the hill.',
	'War schon vor dem Berg da.')

local function Bait(number, price, en, de, enLine, deLine)
	local key = 'Bait_0' .. number
	fish.Write(key, en, de, enLine, deLine, { category = 'Bait', kind = 'Bait', model = 'Item_' .. key, price = price })
end

Bait(0, 0, 'Bare hook|s', 'Blanker Haken|Blanke Haken',
	'For fish that are simply curious.',
	'Für Fische, die einfach neugierig sind.')
Bait(1, 5, 'Worm|s', 'Wurm|Würmer',
	'Fish notice it a little sooner.',
	'Fische bemerken ihn etwas früher.')
Bait(2, 10, 'Dough bait', 'Teigköder',
	'Fish come for it from further away.',
	'Dafür kommen Fische von weiter her.')
Bait(3, 20, 'Grub|s', 'Made|n',
	'The talk of the whole pond.',
	'Das Gesprächsthema im ganzen Teich.')
Bait(4, 40, 'Spinner|s', 'Blinker',
	'Only big fish dare.',
	'Da trauen sich nur große Fische heran.')
Bait(5, 80, 'Glitter fly|Glitter flies', 'Glitzerfliege|n',
	'Only rare fish have the taste for it.',
	'Nur seltene Fische haben so viel Geschmack.')

return fish
