-- Toni takes nine years of post at once.
local play, beat, stages = require 'Play', require 'Beat', require 'Stages'
local You, Toni = play.Cast('You', 'Toni')

function main()
	play.ComesBack()
	stages.Outdoors('village', function()
		You.Stands(-43.2, -7.4, 'southeast')
		Toni.Stands(-44.9, -7.6, 'southwest')
		play.Prop('Letters', -44, -6.7)
		play.Camera.Shows { at = {-44, 2.3, -7.4}, distance = 6, pitch = 13 }
	end)
	Toni.Surprise { 'Four hundred and sixty-eight letters? To one address? And he’s stamped them all!',
		'Vierhundertachtundsechzig Briefe? An eine Adresse? Und alle frankiert!', feels = 'SURPRISE' }
	Toni.Sad { 'Imagine wanting somebody to stay, and keeping a star about it instead of just saying so.',
		'Stell dir vor, du willst, dass jemand bleibt. Und statt es zu sagen, behältst du einen Stern.', does = 'Think' }
	Toni.Shy { 'Ridiculous! Who’d do that! Is that the time! They’ll be there by {color Accent}tomorrow{color_end}!',
		'Albern! Wer macht denn so was! Schon so spät! Bis {color Accent}morgen{color_end} sind sie da!', feels = 'SWEAT' }
	beat.Curtain()
end
