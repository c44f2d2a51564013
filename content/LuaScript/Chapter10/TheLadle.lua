-- The player holds the ladder, and each keeper hands up a star. The ending roll follows.
local play, wait, beat, story, festival =
	require 'Play', require 'Wait', require 'Beat', require 'Story', require 'Festival'
local You, Eventide, Pell, Midge, Otto, Bruna, Rosalba, Winnie, Eskil, Maud, Ulf, Toni =
	play.Cast('You', 'Eventide', 'Pell', 'Midge', 'Otto', 'Bruna', 'Rosalba', 'Winnie', 'Eskil', 'Maud', 'Ulf', 'Toni')

local X, Z, LEAN = -44, -5, 0.306 -- the ladder's foot, and the metres that it goes north for each one up

-- In the order in which their stars were found: where each stands, and what they send it off with.
local keepers = {
	{ Bruna, -46.4, -3.8, { 'Up you go, my lovely. Best egg I never had.',
		'Hoch mit dir, mein Schöner. Das beste Ei, das ich nie hatte.', face = 'Smile' } },
	{ Rosalba, -47.2, -2.8, { 'You’re thin. Fifty years under my pot, and you’re thin.',
		'Dünn bist du. Fünfzig Jahre unter meinem Topf, und so dünn.', face = 'Sad' } },
	{ Winnie, -47.4, -1.6, { 'Keep your feet warm, dear. And whatever you see from up there, I’d like to hear it.',
		'Halt die Füße warm, Liebes. Und was du von da oben siehst, erzählst du mir.', face = 'Smile' } },
	{ Eskil, -41.4, -4.6, { 'Somebody else’s girl might be looking for the way home.',
		'Vielleicht sucht noch eine Tochter den Heimweg.' } },
	{ Maud, -40.6, -3.6, { '{size 30}Thank you for the bananas.{size_end}',
		'{size 30}Danke für die Bananen.{size_end}', face = 'Shy' } },
	{ Ulf, -39.8, -5.4, { 'It’s for you again. I only borrowed it back.',
		'Der ist wieder für dich. Ich hatte ihn nur zurückgeliehen.', face = 'Smile' } },
	{ Toni, -40.4, -2.2, { 'Return to sender. With thanks. …It was a really good marble.',
		'Zurück an Absender. Mit Dank. … Es war eine richtig gute Murmel.', face = 'Shy' } },
}

local function Sky(name, isShown)
	local sky = ObjectUtil.FindObjectChild(ObjectUtil.GetObjectByName 'Story', 'SkyOverTheSquare')
	ObjectUtil.SetObjectetEnable(name and ObjectUtil.FindObjectChild(sky, name) or sky, isShown)
end

local function ShowSquare(seconds)
	play.Camera.Shows { at = {X + 0.2, 2.9, Z + 0.8}, distance = 9.4, pitch = 12, seconds = seconds }
end

local function ShowSky(seconds)
	play.Camera.Shows { at = {-41, 33.6, -23.2}, distance = 40, pitch = -50, seconds = seconds }
end

local function Stage()
	play.Hour(22)
	GameInfo.PushWeather(WeatherId.Sunny)
	You.Stands(X + 0.75, Z + 0.35, 'east')
	Eventide.Stands(X - 0.8, Z + 0.5, 'southwest')
	Pell.Stands(-42.2, -6, 'southeast')
	Midge.Stands(-45.6, -5.4, 'southwest')
	Otto.Stands(-48.4, -4.8, 'west')
	for _, keeper in ipairs(keepers) do
		keeper[1].Stands(keeper[2], keeper[3], keeper[2] < X and 'southwest' or 'southeast')
	end
	Sky(nil, true)
	play.Music 'tender'
	ShowSquare()
end

local function Climbs()
	Eventide { 'The debtor will hold the ladder. It is not a formality. It is a very long way down.',
		'Wer schuldet, hält die Leiter. Das ist keine Formsache. Es geht sehr weit hinunter.', does = 'TalkC' }
	You.Does 'Guts'
	play.Stage(function()
		Eventide.Stands(X, Z + 0.4, 'north')
		CharacterCS.SetCharaGravity(Eventide.label, false)
	end)
	if not wait.IsSkipping() then
		CharacterCS.SlideTo(Eventide.label, Vector3(X, 9, Z + 0.4 - 7 * LEAN), Vector3(X, 9, Z - 20), 3)
	end
	play.Pause(2.6)
	Eventide.Vanishes()
end

local function HandsUp(keeper, x, z, words)
	keeper.Walks(X + (x < X and -0.9 or 0.1), Z + 1.3).Arrives()
	keeper.Faces 'south'
	local place = keeper.Position()
	local star = play.Prop('Star', place.x, place.z + 0.45, 0, 0.6)
	keeper.Says(words)
	keeper.Does 'Cheer'
	play.Sound 'SE_127'
	star.Moves(X, Z - 1, 6, 1.3)
	play.Pause(1.2)
	star.Vanishes()
	keeper.Walks(x, z)
end

local function Hangs()
	play.Music()
	ShowSky(3)
	play.Pause(3.4)
	for number = 1, 6 do
		Sky('Star' .. number, true)
		play.Sound 'SE_130'
		play.Pause(0.8)
	end
	Eventide { 'And the last. Perfectly still now, please, down there.',
		'Und der letzte. Jetzt bitte ganz ruhig da unten.' }
	ShowSquare()
	Otto.Amazed { '{p_name}! Over here! Hold that!', '{p_name}! Hierher! So bleiben!', does = 'DcjButton' }
	You.Faces 'south'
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
	Eventide.Asks(
		{ 'It is crooked. I could take them all down and begin again.',
			'Er hängt schief. Ich könnte alle wieder abnehmen und neu anfangen.' },
		{ 'Leave it.', 'Lass ihn so.' },
		{ 'Now it looks like ours.', 'Jetzt sieht er aus wie unserer.' })
	Eventide { 'Yes. I regret to say that it is much better.', 'Ja. Ich bedaure, aber so ist es viel besser.' }
	play.Music 'wedding'
	Eventide { 'Seven stars, lent to Mrs Amsel for one dark winter. Returned, with thanks. {color Accent}Paid in full.{color_end}',
		'Sieben Sterne, an Frau Amsel verliehen für einen dunklen Winter. Mit Dank zurück. {color Accent}Restlos beglichen.{color_end}' }
	play.Sound 'STAMP'
	play.Pause(1.2)
	ShowSquare(2.5)
	play.Sound 'SE_065'
	for i, keeper in ipairs(keepers) do keeper[1].Does(i % 2 == 0 and 'Clap' or 'CheerW') end
	play.Pause(2.6)
	Pell.Smile { 'I move that we all stay here a little, and look.',
		'Ich beantrage, dass wir alle noch ein wenig hierbleiben und hinaufsehen.' }
	play.Tell { 'The whole village seconds it.', 'Das ganze Dorf schließt sich an.' }
	Midge.Shy { 'Nine and a half. The half’s so you’ll stay and try again.',
		'Neuneinhalb. Der halbe fehlt, damit du bleibst und es noch mal versuchst.', does = 'Pad' }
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
	play.Camera.Shows { at = {X - 0.2, 2.9, Z + 1.2}, distance = 5.8, pitch = 12, seconds = 2 }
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
