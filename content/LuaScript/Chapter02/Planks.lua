-- Gregor gets his wood. Hedda has the bridge done before he can say Thursday.
local play, chat, story = require 'Play', require 'Chat', require 'Story'

function main()
	local Gregor, You = play.CastTarget()
	if not play.HandIn 'Que_Ch02_03' then
		require('Requests').GoesShopping()
		return
	end
	chat.Greet(Gregor, You)
	Gregor { 'Good wood. Hedda! Bridge!', 'Gutes Holz. Hedda! Brücke!' }
	play.Sound 'BUILD'
	play.Pause(1.6)
	Gregor.Amazed { 'She’s done it. I keep telling her: people expect a Thursday.',
		'Fertig. Ich sag’s ihr immer wieder: Die Leute erwarten einen Donnerstag.', feels = 'SWEAT' }
	Gregor { 'Up Hill Road, then west {color Accent}over the rope bridge{color_end}. Don’t bounce.',
		'Den Bergweg hoch, dann nach Westen {color Accent}über die Seilbrücke{color_end}. Nicht wippen.' }
	play.Curtain()
	story.Open(story.BeatFlag(2, 3), story.RopeBridge)
	play.Task 'Que_Ch02_04'
end
