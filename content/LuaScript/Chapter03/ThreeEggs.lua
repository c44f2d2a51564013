-- The eggs are perfectly ordinary.
local play, beat, chat = require 'Play', require 'Beat', require 'Chat'

function main()
	local Bruna, You = play.CastTarget()
	if not beat.HandIn() then return end
	chat.Greet(Bruna, You)
	Bruna.Serious { 'Round. Shell on the outside. No points at all.',
		'Rund. Schale außen. Keine einzige Zacke.', does = 'Think' }
	Bruna.Amazed { 'They just do it by themselves? Fifty years I’ve been up at night, turning that star.',
		'Das können die einfach so? Und ich steh seit fünfzig Jahren nachts auf und wende den Stern.', feels = 'SWEAT' }
	Bruna.Smile { 'Good farmer! You may {color Accent}buy any beast of mine{color_end} now, dogs and cats too.',
		'Brav! Ab jetzt {color Accent}verkauf ich dir jedes Tier{color_end}, auch Hund und Katze.', does = 'Happy' }
	Bruna.Shy { 'Somebody has to tell Duchess. {color Accent}Ask Ivo.{color_end} He has the accent.',
		'Jemand muss es der Herzogin sagen. {color Accent}Frag Ivo.{color_end} Der hat die Aussprache.' }
	beat.Curtain()
end
