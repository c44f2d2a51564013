-- Eskil has had plenty to say, every Sunday.
local play, beat, stages = require 'Play', require 'Beat', require 'Stages'
local You, Nils, Eskil = play.Cast('You', 'Nils', 'Eskil')

function main()
	local letters
	stages.Outdoors('village', function()
		You.Stands(-38.4, 45.8, 'southeast')
		Nils.Stands(-40.6, 45.6, 'southwest')
		Eskil.Stands(-46, 46.2, 'west')
		letters = play.Prop('Letters', -39.6, 46)
		play.Camera.Shows { at = {-40, 1.2, 45.8}, distance = 6.8, pitch = 13 }
	end)
	Nils.Serious { 'He writes to her. Every Sunday, eight pages, both sides. He’s very funny on paper.',
		'Er schreibt ihr. Jeden Sonntag, acht Seiten, beidseitig. Auf Papier ist er richtig witzig.', does = 'TalkA' }
	Nils.Sad { 'Never posted one. This is just what was holding up my hammock.',
		'Abgeschickt hat er keinen. Das hier sind nur die, auf denen meine Koje stand.' }
	Eskil.Walks(-42, 46.1).Arrives()
	Eskil.Faces(You)
	play.Music()
	Nils.Feels 'SURPRISE'
	Nils.Faces(Eskil)
	play.Ask({ 'Eskil looks at the letters, and then at you.', 'Eskil sieht die Briefe an, und dann dich.' },
		{ 'May I post them?', 'Darf ich sie abschicken?' },
		{ 'She can’t read a lamp.', 'Eine Lampe kann sie nicht lesen.' })
	Eskil.Feels 'SILENCE'
	play.Pause(2)
	Eskil.Shy { 'Mm.', 'Mm.' }
	play.Music 'merry'
	Nils.Faces(You)
	Nils.Amazed { 'The eleventh! I’ve only heard of it in legends! That’s a yes! {color Accent}Run, find Toni!{color_end}',
		'Das elfte! Das kenne ich nur aus Sagen! Das ist ein Ja! {color Accent}Lauf, such Toni!{color_end}', does = 'Cheer' }
	letters.Moves(-38.8, 46, 0.45, 0.5)
	You.Does 'ReceiveItem'
	play.Pause(1)
	beat.Curtain()
end
