-- Ulf gets his iron, and unlocks the floors that he has never seen.
local play, chat, beat = require 'Play', require 'Chat', require 'Beat'

function main()
	local Ulf, You = play.CastTarget()
	if not beat.HandIn() then return end
	chat.Greet(Ulf, You)
	Ulf.Smile { 'That’s five. With the three on my hat and the eleven at home, that’s nearly a day.',
		'Das sind fünf. Mit den dreien am Helm und den elf zu Hause ist das fast ein Tag.', feels = 'HAPPY' }
	Ulf { 'Here’s the key to the gate {color Accent}below the tenth floor{color_end}. It’s as good as new.',
		'Hier ist der Schlüssel zum Gitter {color Accent}unter der zehnten Ebene{color_end}. Er ist wie neu.', does = 'GiveItem' }
	Ulf.Shy { 'I’ll go down directly. I just need to stand here for a bit. Ask me again.',
		'Ich geh dann gleich runter. Ich muss nur noch ein bisschen hier stehen. Frag mich noch mal.', feels = 'SWEAT' }
	beat.Curtain()
end
