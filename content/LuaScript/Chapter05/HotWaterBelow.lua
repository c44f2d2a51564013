-- Ulf knows every sound that the mine makes, from outside.
local play, beat, stages = require 'Play', require 'Beat', require 'Stages'
local You, Ulf = play.Cast('You', 'Ulf')

function main()
	stages.Outdoors('tender', function()
		You.Stands(-49, -59.8, 'southeast')
		Ulf.Stands(-51, -59.8, 'southwest')
		play.Camera.Shows { at = {-50, 7.8, -60}, distance = 7, pitch = 13 }
	end)
	Ulf.Sleep { 'Sh. That’s a drip. That’s a bat. That’s Himself, turning over. And that…',
		'Pst. Das ist ein Tropfen. Das eine Fledermaus. Das der Alte, er dreht sich um. Und das …' }
	play.Sound 'SE_007'
	play.Pause(1.2)
	Ulf.Faces(You)
	Ulf.Smile { '…is a kettle. There’s real hot water down there. It runs right under Winnie’s pond.',
		'… ist ein Teekessel. Da unten ist echtes heißes Wasser. Es läuft genau unter Winnies Teich durch.', feels = 'FLAIR' }
	Ulf { 'I could make a pipe from {color Accent}five copper ore{color_end}. It’s on the first floors. The reddish lumps.',
		'Aus {color Accent}fünf Brocken Kupfererz{color_end} könnte ich ein Rohr machen. Liegt auf den ersten Ebenen. Die rötlichen.', does = 'TalkA' }
	Ulf.Shy { 'I’d come with you, but somebody has to hold the outside.',
		'Ich käme ja mit. Aber einer muss das Draußen festhalten.', feels = 'SWEAT' }
	beat.Curtain()
end
