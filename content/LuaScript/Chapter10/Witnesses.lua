-- All seven are in. There is one more form.
local play, beat, people = require 'Play', require 'Beat', require 'Cast'
local You, Eventide, Tick, Cross, Blot = play.Cast('You', 'Eventide', 'Tick', 'Cross', 'Blot')

function main()
	play.ComesBack()
	play.Stage(function()
		people.SendAway()
		You.Stands(54, -3, 'south')
		Eventide.Stands(52.4, -1.4, 'southwest')
		Tick.Stands(51.5, -1.3, 'southwest')
		Cross.Stands(50.7, -1.5, 'southwest')
		Blot.Stands(55.4, -1.8, 'southeast')
		play.Music 'spirits'
		play.Camera.Shows { at = {53, 2.6, -1.2}, distance = 8.4, pitch = 14 }
	end)
	You.Walks(54.2, -1.4).Arrives()
	You.Faces(Eventide)
	Eventide.Smile { 'Good morning. I find that I have nothing to add to that.',
		'Guten Morgen. Ich stelle fest, dass ich dem nichts hinzuzufügen habe.', does = 'NodOne' }
	Eventide { 'Seven stars, rested and corked. It remains to hang them, which must be done before witnesses.',
		'Sieben Sterne, erholt und verkorkt. Bleibt das Aufhängen, und das hat vor Zeugen zu geschehen.', does = 'Letter' }
	Cross.Serious { 'The regulation says two.', 'Die Vorschrift verlangt zwei.' }
	Blot { 'Mmf. Ate the two.', 'Mmpf. Hab die Zwei gefressen.', feels = 'HUNGER' }
	Eventide.Smile { 'Then we cannot be certain, and had better have {color Accent}everybody{color_end}.',
		'Dann lässt es sich nicht mehr feststellen, und wir nehmen sicherheitshalber {color Accent}alle{color_end}.' }
	Tick.Smile { 'Quite right!', 'Ganz recht!', does = 'CheerW' }
	Eventide.Shy { 'Staff attend in any case. But nobody has ever asked us, if you should happen to be passing.',
		'Das Personal ist ohnehin anwesend. Aber eingeladen hat uns noch nie jemand. Falls du zufällig vorbeikommst.' }
	beat.Curtain()
end
