-- Toni takes nine years of post at once.
local play, beat, chat = require 'Play', require 'Beat', require 'Chat'

function main()
	local Toni, You = play.CastTarget()
	chat.Greet(Toni, You)
	Toni.Surprise { 'Four hundred and sixty-eight letters? To one address? And he’s stamped them all!',
		'Vierhundertachtundsechzig Briefe? An eine Adresse? Und alle frankiert!', feels = 'SURPRISE' }
	Toni.Sad { 'Imagine wanting somebody to stay, and keeping a star about it instead of just saying so.',
		'Stell dir vor, du willst, dass jemand bleibt. Und statt es zu sagen, behältst du einen Stern.', does = 'Think' }
	Toni.Shy { 'Ridiculous! Who’d do that! Is that the time! They’ll be there by {color Accent}tomorrow{color_end}!',
		'Albern! Wer macht denn so was! Schon so spät! Bis {color Accent}morgen{color_end} sind sie da!', feels = 'SWEAT' }
	beat.Curtain()
end
