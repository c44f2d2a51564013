-- The clerk wants an office with water, and the way to it has no planks.
local play, chat = require 'Play', require 'Chat'

function main()
	local Gregor, You = play.CastTarget()
	chat.Greet(Gregor, You)
	Gregor { 'Your clerk wants an office. Quiet, dark, with water. That’s the Inkwell, up on the Tops.',
		'Dein Beamter will ein Büro. Ruhig, dunkel, mit Wasser. Also das Tintenfass, oben auf den Höhen.' }
	Gregor.Serious { 'Rope bridge goes there. Has the rope. Hasn’t the bridge.',
		'Da führt die Seilbrücke hin. Seil ist da. Brücke nicht.' }
	Gregor { 'Bring me {color Accent}ten logs{color_end} and it’s done by Thursday.',
		'Bring mir {color Accent}zehn Holzscheite{color_end}, dann ist sie Donnerstag fertig.', does = 'Nod' }
	play.Curtain()
	play.TaskDone 'Que_Ch02_06'
	play.Task 'Que_Ch02_03'
end
