-- The child is hungry, and there is nothing in the bag that it can eat.
local play = require 'Play'

function main()
	play.Cast()
	play.Tell { '{ch_name} is chewing a fist. Baby porridge is made from milk, and sold at the inn.',
		'{ch_name} kaut auf der Faust. Babybrei kocht man aus Milch, oder man kauft ihn im Gasthaus.' }
	play.CloseWindow()
end
