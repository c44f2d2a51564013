-- Ulf lays a pipe into the mine without going in.
local play, beat, chat = require 'Play', require 'Beat', require 'Chat'

function main()
	local Ulf, You = play.CastTarget()
	if not beat.HandIn() then return end
	chat.Greet(Ulf, You)
	Ulf.Smile { 'Still warm. Did he mind? No, don’t tell me.', 'Noch warm. Hatte er was dagegen? Nein, sag’s nicht.' }
	play.Sound 'BUILD'
	play.Pause(1.4)
	Ulf.Proud { 'There. I pushed it in from outside, with a long stick. Something took the other end, very politely.',
		'So. Von außen reingeschoben, mit einem langen Stock. Drinnen hat jemand das Ende genommen. Sehr höflich.' }
	Ulf { 'I’d some pit props over. Gregor can build you a {color Accent}bigger barn{color_end} now. Will you {color Accent}tell Winnie{color_end}?',
		'Grubenholz war übrig. Gregor kann dir jetzt einen {color Accent}größeren Stall{color_end} bauen. {color Accent}Sagst du es Winnie?{color_end}', does = 'Nod' }
	beat.Curtain()
	play.Tip 'Anim_014'
end
