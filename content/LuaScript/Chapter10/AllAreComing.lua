-- The list is complete. One answer was quieter than the others.
local play, chat, beat = require 'Play', require 'Chat', require 'Beat'

function main()
	local Eventide, You = play.CastTarget()
	chat.Greet(Eventide, You)
	Eventide.Amazed { 'Twenty-three, and no regrets. I did not know that the form could be filled in that way.',
		'Dreiundzwanzig, und niemand bedauert. Ich wusste nicht, dass man das Formular so ausfüllen kann.', does = 'Letter' }
	Eventide { 'We need the square, and a date. That is for {color Accent}the mayor{color_end}.',
		'Wir brauchen den Dorfplatz und einen Termin. Dafür ist {color Accent}Frau Pell{color_end} zuständig.' }
	Eventide.Sad { 'Take her this, from the front of the file. I believe that she has been wondering who kept it.',
		'Bring ihr dies, es lag ganz vorn in der Akte. Ich glaube, sie fragt sich seit Langem, wer es hat.', does = 'GiveItem' }
	beat.Curtain()
end
