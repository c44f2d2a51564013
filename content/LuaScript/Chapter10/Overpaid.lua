-- The morning after. The spare bottle has been left standing in the village.
local play, beat, people = require 'Play', require 'Beat', require 'Cast'
local You, Eventide, Cross, Ulf = play.Cast('You', 'Eventide', 'Cross', 'Ulf')

function main()
	play.ComesBack()
	play.Stage(function()
		people.SendAway()
		You.Stands(54, -3, 'south')
		Eventide.Stands(52, -1.4, 'southwest')
		Cross.Stands(51, -1.3, 'southwest')
		Ulf.Stands(47, 0, 'west')
		play.Prop('Spare', 53.3, -1.5)
		play.Music 'spirits'
		play.Camera.Shows { at = {52.6, 2.6, -1.2}, distance = 8, pitch = 14 }
	end)
	You.Walks(54.6, -1.2).Arrives()
	You.Faces(Eventide)
	Eventide.Sad { 'I had packed. I had said goodbye to the desk. And then I noticed the spare bottle.',
		'Ich hatte gepackt. Ich hatte mich vom Schreibtisch verabschiedet. Da fiel mein Blick auf die Reserveflasche.' }
	You.Feels 'QUESTION'
	Eventide.Serious { 'Last night went into it. All of it. It will not stop. Dellby has {color Accent}overpaid{color_end}.',
		'Der gestrige Abend ist hineingelaufen. Der ganze. Es hört nicht auf. Dellby hat {color Accent}zu viel bezahlt{color_end}.',
		does = 'Problem' }
	Eventide { 'Overpayments must be refunded, in starlight, {color Accent}on the evenings of the 8th and the 22nd{color_end}.',
		'Überzahlungen sind zu erstatten, in Sternenlicht, {color Accent}jeweils am Abend des 8. und des 22.{color_end}',
		does = 'Letter' }
	Cross.Serious { 'They will only enjoy it, and overpay again. It will never end.',
		'Das wird sie nur freuen, und dann zahlen sie wieder zu viel. Das hört nie auf.' }
	Eventide.Smile { 'I fear so. Somebody will have to stay and supervise. I have applied.',
		'Ich fürchte, ja. Jemand wird bleiben und es beaufsichtigen müssen. Ich habe mich beworben.', feels = 'HAPPY' }
	Ulf.Walks(50, -1.4).Arrives()
	Ulf.Faces(You)
	Ulf.Smile { 'Himself says thanks for the lights, and you can have {color Accent}the last ten floors{color_end}. He’s mostly out now.',
		'Der Alte dankt für die Lichter, und du kannst {color Accent}die letzten zehn Ebenen{color_end} haben. Er ist jetzt meistens draußen.' }
	play.Camera.Shows { at = {53, 3, 2}, distance = 17, pitch = 24, seconds = 4 }
	You.Faces 'south'
	play.Tell { 'You own a farm, and owe nobody anything. It wants watering.',
		'Du hast einen Hof und schuldest niemandem etwas. Er will gegossen werden.' }
	beat.Curtain()
end
