-- Eskil makes the longest speech of his life.
local play, beat, stages = require 'Play', require 'Beat', require 'Stages'
local You, Eskil = play.Cast('You', 'Eskil')

function main()
	if not beat.HandIn() then return end
	stages.Outdoors('tender', function()
		You.Stands(-50.2, 61.6, 'south') -- His own place is the other.
		Eskil.Stands(-48.9, 61.6, 'south')
		play.Camera.Shows { You, Eskil, distance = 6.4, pitch = 8 }
	end)
	Eskil.Smile { 'Mm. Good fish. {color Accent}Contest{color_end}, the 7th. Come.',
		'Mm. Guter Fisch. {color Accent}Wettangeln{color_end}, am 7. Komm.', does = 'Nod' }
	play.Pause(2)
	play.Camera.Shows { You, Eskil, distance = 5, pitch = 6, seconds = 4 }
	Eskil.Sad { 'Paloma. She said: “Shall I stay, Dad?”', 'Paloma. Sie hat gefragt: „Soll ich bleiben, Papa?“' }
	play.Pause(1.4)
	Eskil.Sad { 'I said “Mm”. Meant the third. She heard the fifth.',
		'Ich sagte „Mm“. Meinte das dritte. Sie hörte das fünfte.', does = 'Sad' }
	You.Faces(Eskil)
	play.Tell { 'That seems to be all for this year. {color Accent}Nils{color_end} may know the rest.',
		'Das war es wohl für dieses Jahr. Vielleicht weiß {color Accent}Nils{color_end} den Rest.' }
	beat.Curtain()
end
