-- Bruna brings a hen on a cushion, to show that there is nothing under it.
local play, beat, stages = require 'Play', require 'Beat', require 'Stages'
local You, Bruna = play.Cast('You', 'Bruna')
local Duchess = play.Extra 'Ckn_01'

function main()
	stages.Doorstep(You, Bruna, 'merry', function()
		play.Prop('Nest', 53.4, -1.3)
		Duchess.Stands(53.4, -1.3, 'southwest')
	end)
	Bruna.Serious { 'There’s talk. So I’ve brought Duchess, to show you there’s nothing under her.',
		'Es wird geredet. Also hab ich die Herzogin mitgebracht. Damit du siehst, dass nichts drunter ist.' }
	local star = play.Prop('Star', 53.4, -1.2, 0, -0.2)
	star.Moves(53.72, -1, 0.1, 0.8)
	play.Camera.Shows { at = {53.4, 2.4, -1.5}, distance = 5.8, pitch = 14, seconds = 1 }
	play.Sound 'HEN'
	play.Pause(1.3)
	Bruna.Asks({ 'That’s an egg.', 'Das ist ein Ei.', face = 'Shy', feels = 'SWEAT' },
		{ 'It has five points.', 'Es hat fünf Zacken.' }, { 'It’s glowing.', 'Es leuchtet.' })
	Bruna.Sad { 'It was a hard lay. Oh, all right. Every chick I’ve sold hatched beside it. Fifty years, and not one cold.',
		'War eine schwere Geburt. Ach, na gut. Jedes meiner Küken ist daneben geschlüpft. Fünfzig Jahre, nie ein kaltes.', does = 'Sad' }
	star.Moves(53.4, -1.3, -0.2, 0.5)
	Duchess.Feels 'ANGER'
	play.Camera.Shows { at = {53.4, 2.6, -1.9}, distance = 7, pitch = 14, seconds = 1 }
	Bruna.Serious { 'She won’t get up, and I won’t ask her. Not till I’ve seen a plain hen manage without.',
		'Sie steht nicht auf, und ich bitte sie nicht. Erst will ich sehen, dass es ein Huhn auch ohne schafft.', does = 'Denial' }
	Bruna.Smile { 'You’ve good strong hocks. Fetch me {color Accent}15 logs and 10 stones{color_end}, and that heap of yours is a barn.',
		'Du hast kräftige Läufe. Bring mir {color Accent}15 Scheite und 10 Steine{color_end}, dann wird aus deinem Haufen ein Stall.' }
	beat.Curtain()
end
