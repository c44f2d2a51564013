-- On the square: Dorrit counts a new customer, and Pell stamps the deed before anybody can read it.
local play, story = require 'Play', require 'Story'
local You, Dorrit, Pell = play.Cast('You', 'Dorrit', 'Pell')

local function MeetDorrit()
	play.Stage(function()
		You.Stands(-33.6, -4.1, 'east')
		Dorrit.Stands(-35.4, -5, 'west')
		Pell.Stands(-44, -6, 'west')
		play.Camera.Shows { at = {-34.6, 2.8, -4.8}, distance = 6.2, pitch = 12, turn = 28 }
		You.Faces(Dorrit)
		Dorrit.Faces(You)
	end)
	Dorrit.Smile { 'A farmer! Six seeds every three days, times a year, carry the two… Oh, you are welcome.',
		'Jemand vom Hof! Sechs Samen alle drei Tage, mal ein Jahr, zwei im Sinn … Herzlich willkommen!', does = 'Happy' }
	Dorrit { 'Dorrit Tuck. My shop’s behind me: {color Accent}seed, from nine to five{color_end}, but not on Wednesdays. The mayor’s over there.',
		'Dorrit Tuck. Hinter mir ist mein Laden: {color Accent}Samen, von neun bis fünf{color_end}, nur mittwochs nicht. Frau Pell steht da drüben.' }
end

local function GreetTheMayor()
	play.Camera.Shows { at = {-43.2, 2.8, -5.8}, distance = 6.2, pitch = 12, turn = 28, seconds = 2.2 }
	You.Runs(-42.2, -5.2).Arrives()
	You.Faces(Pell)
	Pell.Faces(You)
	Pell.Proud { 'Honoria Pell, mayor. I move that you be welcomed. Seconded. Carried.',
		'Honoria Pell, Bürgermeisterin. Ich beantrage, dich zu begrüßen. Ich schließe mich an. Angenommen.', does = 'TalkA' }
	local turnip = story.TurnipInBag()
	if not turnip then
		return Pell.Sad { 'It is customary to bring a turnip. The minutes will show that you meant to.',
			'Es ist Brauch, eine Rübe mitzubringen. Das Protokoll vermerkt die gute Absicht.' }
	end
	GameInfo.RemoveItem(turnip, 1)
	You.Does 'GiveItem'
	play.Pause(0.9)
	Pell.Smile { 'A turnip! From Widow Amsel’s field! The chair needs a moment.',
		'Eine Rübe! Vom Acker der Witwe Amsel! Der Vorsitz braucht einen Moment.', does = 'Happy', feels = 'HEART' }
end

local function Stamp()
	Pell.Asks(
		{ 'Now, the deed. Any questions before I stamp it?',
			'Nun zur Urkunde. Noch Fragen, bevor ich stemple?', does = 'Letter' },
		{ 'What’s in the last li–', 'Was steht in der letzten Zei–' },
		{ 'May I just re–', 'Darf ich nur kurz le–' })
	play.Sound 'STAMP'
	play.Camera.Shakes()
	You.Feels 'SURPRISE'
	play.Pause(0.8)
	Pell.Proud { 'None. Splendid. The farm is yours, with all that goes with it.',
		'Keine. Ausgezeichnet. Der Hof gehört dir, mit allem, was dazugehört.' }
	Pell.Shy { 'All of it. Yes. And now I shall say a few words.',
		'Mit allem. Ja. Und nun ein paar kurze Worte.', feels = 'SWEAT' }
end

function main()
	MeetDorrit()
	GreetTheMayor()
	Stamp()
	play.Curtain(function()
		story.Set(story.BeatFlag(1, 4))
		story.Clear(story.ClockHeld, story.WorkIsFree)
		EnvironmentCS.SetClock(19, 0)
		ObjectUtil.ResetNpcSchedule()
	end)
	play.Tell { 'The few words have taken until dusk. Time to go home.',
		'Die paar Worte haben bis zur Dämmerung gedauert. Zeit, heimzugehen.' }
	play.CloseWindow()
	play.TaskDone 'Que_Ch01_04'
	play.Task 'Que_Ch01_05'
end
