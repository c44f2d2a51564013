-- On the second morning somebody from the Night Office stands in the field, and reads the deed to its end.
local play, story = require 'Play', require 'Story'
local You, Eventide = play.Cast('You', 'Eventide')

function main()
	play.Stage(function()
		You.Stands(54, -3, 'south')
		Eventide.Stands(52, 3.2, 'north')
		play.Camera.Shows { at = {53, 3, 1}, distance = 10, pitch = 16, turn = 20 }
		Eventide.Does 'GodWarpEnter'
	end)
	play.Pause(1.6)
	You.Feels 'QUESTION'
	You.Walks(54, 3.4).Arrives()
	You.Faces(Eventide)
	Eventide.Faces(You)
	play.Camera.Shows { at = {52.9, 3, 3.2}, distance = 7, pitch = 12, turn = 15, seconds = 1 }
	Eventide { 'Good morning, regrettably. Eventide, Night Office, Department of Overdue Stars.',
		'Guten Morgen, bedauerlicherweise. Eventide, Nachtamt, Abteilung Überfällige Sterne.', does = 'Nod' }
	Eventide.Serious { 'Your deed, last line: “The buyer shall return {color Accent}seven stars{color_end}, borrowed.” There is a thumbprint.',
		'Deine Urkunde, letzte Zeile: „Zurückzugeben sind {color Accent}sieben Sterne{color_end}, geliehen.“ Da ist ein Daumenabdruck.', does = 'Letter' }
	You.Feels 'SURPRISE'
	You.Does 'Surprise'
	play.Pause(1)
	Eventide.Sad { 'Widow Amsel had them for one dark winter, fifty years ago. She passed them on to neighbours.',
		'Die Witwe Amsel lieh sie vor fünfzig Jahren, für einen dunklen Winter. Und gab sie den Nachbarn.' }
	local answer = Eventide.Asks(
		{ 'She was too polite to ask for them back. The debt goes with the farm.',
			'Zum Zurückfordern war sie zu höflich. Die Schuld gehört zum Hof.' },
		{ 'I’ll find them.', 'Ich finde sie.' },
		{ 'And if I don’t?', 'Und wenn nicht?' })
	if answer == 1 then
		Eventide.Smile { 'How kind. There is no deadline. I shall simply wait here.',
			'Wie freundlich. Eine Frist besteht nicht. Ich warte einfach hier.' }
	else
		Eventide.Sad { 'Then I shall wait. Here. For as long as it takes.',
			'Dann warte ich. Hier. So lange es eben dauert.' }
	end
	play.Tell { 'He is standing very close to your seedlings.', 'Er steht sehr dicht an deinen Keimlingen.' }
	Eventide { 'With a desk, I could wait elsewhere. {color Accent}Three trees{color_end} should do. They grow behind your house.',
		'Mit einem Schreibtisch könnte ich woanders warten. {color Accent}Drei Bäume{color_end} genügen. Sie stehen hinter dem Haus.', does = 'Think' }
	Eventide.Holds 'Axe_01'
	Eventide { 'This axe and sickle are from Lost Property. Things do fall upwards, now and then.',
		'Axt und Sichel stammen aus dem Fundbüro. Hin und wieder fällt eben etwas nach oben.' }
	Eventide.HandsOver(You, 'Axe_01')
	Eventide.Holds 'Sickle_01'
	Eventide { 'I came through your brambles, with the sickle. I regret to say that you now have {color Accent}two more fields{color_end}.',
		'Ich kam durch deine Brombeeren, mit der Sichel. Du hast jetzt, ich bedaure, {color Accent}zwei Felder mehr{color_end}.' }
	play.Curtain(function() story.Open(story.FirstFields, story.DeedReadOut) end) -- and he stays there
	play.Give 'Axe_01'
	play.Give 'Sickle_01'
	play.ChapterTitle(2)
	play.Task 'Que_Ch02_01'
	play.Tip 'Else_001'
end
