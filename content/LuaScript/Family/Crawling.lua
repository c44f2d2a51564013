-- The baby has found out that the floor goes on.
local play, set, family = require 'Play', require 'Set', require 'Family'
local You, Spouse, Little = family.Cast 'Child'

function main()
	local x, z, BringBack
	family.InTheParlour(You, Spouse, function(...)
		x, z = ...
		Child.SetChildHihiFlag()
		BringBack = family.BringChild(Little, x - 1.6, z + 1, 'west')
	end)
	play.Tell { '{ch_name} was put down on the rug a moment ago. {ch_name} is not on the rug.',
		'Eben saß {ch_name} noch auf dem Teppich. Auf dem Teppich sitzt niemand.' }
	Spouse.Feels 'SURPRISE'
	play.Camera.Shows { at = {x, 0.4, z}, distance = 6.5, pitch = 20, turn = 10, seconds = 2 }
	Little.Walks(x + 0.2, z + 0.8).Arrives()
	Little.Faces 'south'
	Little.Smile { 'Ba!', 'Ba!', feels = 'ENJOY' }
	family.OwnWords(Spouse, 'crawling')
	play.Tell { 'Everything you own below knee height is about to be tasted.',
		'Alles, was du unter Kniehöhe besitzt, wird demnächst probiert.' }
	set.Strike(BringBack)
end
