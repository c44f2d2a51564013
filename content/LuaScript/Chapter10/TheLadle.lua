-- The player holds the ladder, and each keeper hands up a star. The ending roll follows.
local play, wait, beat, story, festival =
	require 'Play', require 'Wait', require 'Beat', require 'Story', require 'Festival'
local You, Eventide, Pell, Midge, Otto, Osbert, Bruna, Rosalba, Winnie, Eskil, Maud, Ulf, Toni = play.Cast(
	'You', 'Eventide', 'Pell', 'Midge', 'Otto', 'Osbert', 'Bruna', 'Rosalba', 'Winnie', 'Eskil', 'Maud', 'Ulf', 'Toni')

local X, Z, LEAN = -44, -5, 0.306 -- the ladder's foot, and the metres that it goes north for each one up

-- In the order in which their stars were found: where each stands, and what they send it off with.
local keepers = {
	{ Bruna, -46.1, -4.6, { 'Up you go, my lovely. Best egg I never had.',
		'Hoch mit dir, mein Schöner. Das beste Ei, das ich nie hatte.', face = 'Smile' } },
	{ Rosalba, -47.1, -4.2, { 'You’re thin. Fifty years under my pot, and you’re thin.',
		'Dünn bist du. Fünfzig Jahre unter meinem Topf, und so dünn.', face = 'Sad' } },
	{ Winnie, -48.2, -3.9, { 'Keep your feet warm, dear. And whatever you see from up there, I’d like to hear it.',
		'Halt die Füße warm, Liebes. Und was du von da oben siehst, erzählst du mir.', face = 'Smile' } },
	{ Eskil, -42.3, -4.6, { 'Somebody else’s girl might be looking for the way home.',
		'Vielleicht sucht noch eine Tochter den Heimweg.' } },
	{ Maud, -41.4, -4.1, { '{size 30}Thank you for the bananas.{size_end}',
		'{size 30}Danke für die Bananen.{size_end}', face = 'Shy' } },
	{ Ulf, -39.6, -4.6, { 'It’s for you again. I only borrowed it back.',
		'Der ist wieder für dich. Ich hatte ihn nur zurückgeliehen.', face = 'Smile' } },
	{ Toni, -40.5, -3.6, { 'Return to sender. With thanks. …It was a really good marble.',
		'Zurück an Absender. Mit Dank. … Es war eine richtig gute Murmel.', face = 'Shy' } },
}

local function Sky(name, isShown)
	local sky = ObjectUtil.FindObjectChild(ObjectUtil.GetObjectByName 'Story', 'SkyOverTheSquare')
	ObjectUtil.SetObjectetEnable(name and ObjectUtil.FindObjectChild(sky, name) or sky, isShown)
end

local function ShowSquare(seconds)
	play.Camera.Shows { at = {X + 0.1, 3.3, Z + 0.6}, distance = 9, pitch = 11, seconds = seconds }
end

local function ShowSky(seconds)
	play.Camera.Shows { at = {-43, 33.6, -23.2}, distance = 40, pitch = -50, seconds = seconds }
end

-- From farther off and to the right, so that the answers cover no star.
local function ShowSkyBesideAnswers()
	play.Camera.Shows { at = {-50.4, 33.6, -22.7}, distance = 48, pitch = -40, turn = 10, dissolves = true }
end

local function ShowEventide()
	play.Camera.Shows { Eventide, distance = 4, pitch = -3, height = 0.9, dissolves = true }
end

local function ShowYou(seconds)
	play.Camera.Shows { at = {X + 0.3, 2.9, Z}, distance = 4.6, pitch = 8, seconds = seconds }
end

-- Mr Eventide on the ladder, so many metres up, with his face to the village.
local function ClimbsTo(height, seconds)
	local place = Vector3(X, 2 + height, Z + 0.3 - height * LEAN)
	if wait.IsSkipping() then return end
	CharacterCS.SlideTo(Eventide.label, place, place + Vector3(0, 0, 10), seconds)
end

local function Stage()
	play.Hour(20)
	GameInfo.PushWeather(WeatherId.Sunny)
	You.Stands(X + 0.6, Z - 0.5, 'southeast')
	Eventide.Stands(X - 0.3, Z + 0.6, 'south')
	Pell.Stands(-45.6, -5.8, 'southwest')
	Midge.Stands(-44.9, -4.6, 'southwest')
	Otto.Stands(-46.9, 2.4, 'northwest')
	Osbert.Stands(-41.7, -5.4, 'southeast')
	for _, keeper in ipairs(keepers) do
		keeper[1].Stands(keeper[2], keeper[3], keeper[2] < X and 'southwest' or 'southeast')
		keeper[1].Holds 'HeldStar'
	end
	Sky(nil, true)
	play.Music 'tender'
	ShowSquare()
end

local function Climbs()
	Eventide { 'The debtor will hold the ladder. It is not a formality. It is a very long way down.',
		'Wer schuldet, hält die Leiter. Das ist keine Formsache. Es geht sehr weit hinunter.', does = 'TalkC' }
	ShowYou(1)
	You.KeepsOn 'KeepItem'
	play.Pause(1.4)
	CharacterCS.SetCharaGravity(Eventide.label, false)
	ShowSquare(1.5)
	ClimbsTo(1.7, 2)
	play.Pause(2.2)
end

-- Whoever has kept a star sends it up, and it goes to Mr Eventide's hands.
local function HandsUp(keeper, x, z, words)
	play.Camera.Shows { at = {(2 * x + X) / 3, 3, z}, distance = 4.2, pitch = 8, seconds = 1 }
	play.Camera.Arrives()
	keeper.Says(words)
	keeper.Does 'Cheer'
	local star = play.Prop('Star', x, z + 0.3, 0, 1.2)
	play.Sound 'SE_127'
	star.Moves(X, Z - 0.3, 3.2, 1.2)
	play.Pause(1.4)
	star.Vanishes()
end

local function Hangs()
	play.Music()
	ClimbsTo(26, 3)
	ShowSky(3)
	play.Pause(3.4)
	for number = 1, 6 do
		Sky('Star' .. number, true)
		play.Sound 'SE_130'
		play.Pause(0.8)
	end
	Eventide.Holds 'HeldStar'
	ShowEventide()
	Eventide { 'And the last. Perfectly still now, please, down there.',
		'Und der letzte. Jetzt bitte ganz ruhig da unten.' }
	play.Camera.Shows { Otto, distance = 4, pitch = 8, turn = 150 }
	Otto.Amazed { '{p_name}! Over here! Hold that!', '{p_name}! Hierher! So bleiben!', does = 'DcjButton' }
	ShowYou()
	You.Faces 'south'
	You.Looks 'Smile'
	You.Does 'Cheer'
	play.Sound 'SE_145'
	play.Tell { 'You wave. With the hand that was holding the ladder.',
		'Du winkst. Mit der Hand, die die Leiter hielt.' }
	play.Sound 'STAMP'
	play.Camera.Shakes()
	for _, role in ipairs { Pell, Midge, Toni, Ulf } do role.Does 'Surprise' end
	play.Pause(1)
	Sky('Star7', true)
	ShowSky()
	play.Pause(1.6)
end

local function Crooked()
	ShowSkyBesideAnswers()
	Eventide.Asks(
		{ 'It is crooked. I could take them all down and begin again.',
			'Er hängt schief. Ich könnte alle wieder abnehmen und neu anfangen.' },
		{ 'Leave it.', 'Lass ihn so.' },
		{ 'Now it looks like ours.', 'Jetzt sieht er aus wie unserer.' })
	ShowEventide()
	Eventide.Smile { 'Yes. I regret to say that it is much better.', 'Ja. Ich bedaure, aber so ist es viel besser.', does = 'NodOne' }
	play.Music 'wedding'
	ShowSky()
	Eventide { 'Seven stars, lent to Mrs Amsel for one dark winter. Returned, with thanks. {color Accent}Paid in full.{color_end}',
		'Sieben Sterne, an Frau Amsel verliehen für einen dunklen Winter. Mit Dank zurück. {color Accent}Restlos beglichen.{color_end}' }
	play.Sound 'STAMP'
	play.Pause(1.2)
	ShowSquare(2.5)
	play.Sound 'SE_065'
	for i, keeper in ipairs(keepers) do keeper[1].Does(i % 2 == 0 and 'Clap' or 'CheerW') end
	play.Pause(2.6)
	play.Camera.Shows { Pell, distance = 4.6, pitch = 8, height = 0.9, seconds = 1 }
	play.Camera.Arrives()
	Pell.Smile { 'I move that we all stay here a little, and look.',
		'Ich beantrage, dass wir alle noch ein wenig hierbleiben und hinaufsehen.' }
	play.Camera.Circles { turn = -24, till = 24, distance = 8.5, pitch = 8, seconds = 7 }
	play.Tell { 'The whole village seconds it.', 'Das ganze Dorf schließt sich an.' }
	play.Camera.Shows { Midge, You, distance = 4, pitch = 8, height = 0.45, seconds = 1.2 }
	play.Camera.Arrives()
	Midge.Shy { 'Nine and a half. The half’s so you’ll stay and try again.',
		'Neuneinhalb Punkte. Der halbe fehlt, damit du bleibst und es noch mal versuchst.', does = 'Pad' }
	ShowSky(4)
	play.Pause(5.5)
end

function main()
	local notYet = { 'Shall we put them back?', 'Wollen wir sie zurückhängen?', cancel = true }
	if Eventide.Asks(notYet, { 'Let’s.', 'Ja, los.' }, { 'In a moment.', 'Gleich.' }) == 2 then
		return play.Curtain()
	end
	play.Stage(Stage)
	Climbs()
	for _, keeper in ipairs(keepers) do HandsUp(table.unpack(keeper)) end
	Hangs()
	Crooked()
	beat.Curtain(function()
		festival.End(story.LadleNight)
		GameInfo.PopWeather()
		GameInfo.SetFlagOnDayFinish(story.PlainEnding, false)
		play.StayDark()
	end)
	FastTravel.GoEndroll()
end
