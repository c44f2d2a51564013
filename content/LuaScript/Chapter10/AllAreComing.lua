-- The list is complete. One answer was quieter than the others.
local play, beat, stages = require 'Play', require 'Beat', require 'Stages'
local You, Eventide, Tick, Cross, Blot = play.Cast('You', 'Eventide', 'Tick', 'Cross', 'Blot')

function main()
	stages.Outdoors('spirits', function()
		You.Stands(24.6, -53.8, 'southeast')
		Eventide.Stands(22.8, -54.2, 'southwest')
		Tick.Stands(26, -54.4, 'southeast')
		Cross.Stands(26.8, -54, 'southeast')
		Blot.Stands(21.6, -53.8, 'southwest')
		play.Camera.Shows { at = {24.2, 7.7, -54.4}, distance = 7.4, pitch = 13 }
	end)
	Tick.Does 'Happy'
	Eventide.Amazed { 'Twenty-three, and no regrets. I did not know that the form could be filled in that way.',
		'Dreiundzwanzig, und niemand bedauert. Ich wusste nicht, dass man das Formular so ausfüllen kann.', does = 'Letter' }
	Eventide { 'We need the square, and a date. That is for {color Accent}the mayor{color_end}.',
		'Wir brauchen den Dorfplatz und einen Termin. Dafür ist {color Accent}Frau Pell{color_end} zuständig.' }
	Eventide.Holds 'Envelope'
	Eventide.Sad { 'Take her this, from the front of the file. I believe that she has been wondering who kept it.',
		'Bring ihr dies, es lag ganz vorn in der Akte. Ich glaube, sie fragt sich seit Langem, wer es hat.' }
	Eventide.HandsOver(You, 'Envelope')
	beat.Curtain()
end
