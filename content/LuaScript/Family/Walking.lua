-- The first steps, from one parent to the other.
local play, set, family = require 'Play', require 'Set', require 'Family'
local You, Spouse, Little = family.Cast 'Child'

function main()
	local x, z, BringBack
	family.InTheParlour(You, Spouse, function(...)
		x, z = ...
		Child.SetChildWalkFlag()
		You.Stands(x + 1.2, z + 0.3, 'southeast')
		BringBack = family.BringChild(Little, x - 0.5, z + 0.5, 'west')
	end)
	play.Tell { '{ch_name} has let go of the table, and is thinking about what that means.',
		'{ch_name} hat den Tisch losgelassen und überlegt, was das bedeutet.' }
	play.Camera.Shows { at = {x + 0.3, 0.4, z}, distance = 6, pitch = 17, turn = 8, seconds = 2 }
	You.Does 'ComeHere'
	Little.Walks(x + 0.1, z + 0.5).Arrives()
	Little.Feels 'SWEAT'
	play.Pause(1.2)
	Little.Walks(x + 0.7, z + 0.4).Arrives()
	Little.Faces 'southwest'
	Little.Smile { 'Up! Me up!', 'Oben! Ich oben!', does = 'Happy' }
	You.Feels 'HEART'
	Spouse.Does 'Clap'
	family.OwnWords(Spouse, 'walking')
	play.Tell { 'There will be falls. You have the arms for it.', 'Es wird Stürze geben. Die Arme dafür hast du.' }
	set.Strike(BringBack)
end
