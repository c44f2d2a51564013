-- Six stars are in. Toni has volunteered to look for the seventh, a long way off.
local play, beat, people = require 'Play', require 'Beat', require 'Cast'
local You, Eventide, Toni, Midge = play.Cast('You', 'Eventide', 'Toni', 'Midge')

function main()
	play.ComesBack()
	play.Stage(function()
		people.SendAway()
		You.Stands(54, -3, 'south')
		Eventide.Stands(55.8, -1.6, 'southeast')
		Midge.Stands(52.6, -1.4, 'southwest')
		Toni.Stands(47, 0, 'west')
		play.Music 'merry'
		play.Camera.Shows { at = {53.6, 3.1, -1.2}, distance = 8.4, pitch = 14 }
	end)
	You.Walks(54.3, -1.6).Arrives()
	Eventide.Sad { 'Six. The seventh is not in the widow’s book. There is only a blot, and it is not one of ours.',
		'Sechs. Der siebte steht nicht im Buch der Witwe. Da ist nur ein Klecks, und zwar keiner von unseren.', does = 'Letter' }
	Midge.Serious { 'I’ve searched everybody. Somebody here must be unusually well lit.',
		'Ich hab alle durchsucht. Irgendwer hier muss auffällig gut beleuchtet sein.', does = 'Pad' }
	Toni.Runs(51.2, -0.6).Arrives()
	Toni.Faces(You)
	Midge.Faces(Toni)
	Toni.Smile { 'I’ll lead the search! I’ve thought hard and it’s definitely nowhere near here and nowhere near me!',
		'Ich leite die Suche! Ich hab scharf nachgedacht und er ist bestimmt nicht hier und schon gar nicht bei mir!', does = 'Cheer' }
	Midge { 'Can you turn your lamp down? It’s in my eyes.', 'Kannst du deine Lampe runterdrehen? Die blendet.' }
	Toni.Faces 'southeast'
	Toni.Shy { 'It’s up a pine. They go up pines. Known for it.',
		'Er hängt in einer Kiefer. Das machen Sterne. Ist bekannt.', feels = 'SWEAT' }
	Toni.Faces(You)
	Toni.Smile { 'I’ve unlocked {color Accent}the Pinewood{color_end}. Fell, ooh, {color Accent}five pines{color_end}? Take your time. Take years!',
		'Ich hab den {color Accent}Kiefernwald{color_end} aufgeschlossen. Fäll mal, na, {color Accent}fünf Kiefern{color_end}? Lass dir Zeit. Jahre!', does = 'TalkB' }
	Toni.Runs(44, 0)
	play.Pause(1)
	Midge.Serious { 'As a search, two.', 'Als Suche: zwei Punkte.' }
	beat.Curtain()
end
