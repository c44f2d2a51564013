-- The player has come back, with proof.
local play, chat, beat = require 'Play', require 'Chat', require 'Beat'

function main()
	local Ulf, You = play.CastTarget()
	if not beat.HandIn() then return end
	chat.Greet(Ulf, You)
	Ulf.Amazed { 'You went all the way down, and here you are. With all your arms.',
		'Du warst ganz unten, und da bist du wieder. Mit allen Armen.', does = 'Surprise' }
	Ulf { 'Gregor can have the pit props I was saving to hide behind. He says they’d make {color Accent}a grand barn{color_end}.',
		'Gregor kriegt die Stützbalken, hinter denen ich mich verstecken wollte. Er sagt, das gibt {color Accent}einen Prachtstall{color_end}.' }
	Ulf.Serious { '{color Accent}Tonight, at the mine.{color_end} It has to be night. I’d not call on somebody while he’s out.',
		'{color Accent}Heute Nacht, am Bergwerk.{color_end} Nacht muss es sein. Man besucht keinen, wenn er nicht zu Hause ist.', does = 'Nod' }
	beat.Curtain()
end
