-- The last rock is gone, and Ulf minds his manners.
local play, beat, stages = require 'Play', require 'Beat', require 'Stages'
local You, Ulf = play.Cast('You', 'Ulf')

function main()
	stages.Outdoors('suspense', function()
		beat.Opens()
		You.Stands(-48.8, -59.6, 'southeast')
		Ulf.Stands(-52.2, -57.6, 'north')
		play.Camera.Shows { at = {-50, 7.6, -59.8}, distance = 9, pitch = 14 }
	end)
	Ulf.Walks(-51.2, -59.8).Arrives()
	Ulf.Faces 'southwest'
	Ulf.Shy { 'Good day. Sorry about the noise. It wasn’t me.',
		'Guten Tag. Entschuldigung wegen des Lärms. Ich war’s nicht.', does = 'Nod' }
	play.Sound 'SE_045'
	play.Camera.Shakes()
	Ulf.Feels 'SURPRISE'
	Ulf.Runs(-48, -58.2).Arrives()
	You.Faces(Ulf)
	Ulf.Faces(You)
	play.Music 'village'
	Ulf.Shy { 'That’s Himself saying {color Accent}the mine’s open{color_end}. I’ll just stand behind you and have a listen. {color Accent}Ask me{color_end} in a bit.',
		'Der Alte sagt, {color Accent}das Bergwerk ist offen{color_end}. Ich stell mich mal hinter dich und horche. {color Accent}Frag mich{color_end} gleich.', feels = 'SWEAT' }
	beat.Curtain(ObjectUtil.ResetNpcSchedule)
	play.Tip 'Home_021'
end
