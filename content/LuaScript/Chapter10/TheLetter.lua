-- The widow never wrote to the Night Office. A girl of fourteen did it for her.
local play, beat, people = require 'Play', require 'Beat', require 'Cast'
local You, Pell = play.Cast('You', 'Pell')

local function Confession()
	play.Tell { 'You give her Mr Eventide’s paper. It is a page from an exercise book, in very round writing.',
		'Du gibst ihr Herrn Eventides Blatt. Es stammt aus einem Schulheft, die Schrift ist sehr rund.' }
	Pell.Surprise { '“Dear Night. It is too dark and the ewes are due. Please lend Mrs Amsel some stars. I second this.”',
		'„Liebe Nacht. Es ist zu dunkel, und die Schafe lammen bald. Bitte leih Frau Amsel Sterne. Ich schließe mich an.“', does = 'Letter' }
	Pell.Walks(-1.4, 296.6).Arrives()
	Pell.Faces 'southwest'
	Pell.Sad { 'I was fourteen. Her hands were too cold to write. She said one mustn’t bother them, and I posted it anyway.',
		'Ich war vierzehn. Ihre Hände waren zu kalt. Sie wollte dort nicht stören, aber ich warf den Brief trotzdem ein.' }
	Pell.Faces(You)
	Pell.Sad { 'Fifty years of reminders. Her farm in debt, and then you. I stamped your deed so fast because I couldn’t look at it.',
		'Fünfzig Jahre Mahnungen. Ihr Hof verschuldet, und dann du. Ich stempelte so schnell, weil ich nicht hinsehen konnte.', does = 'Sad' }
end

local function Absolution()
	play.Camera.Shows { You, Pell, distance = 5.8, pitch = 17, height = 0.8, seconds = 2 }
	Pell.Asks(
		{ 'I move that it was all my fault.',
			'Ich beantrage festzustellen, dass alles meine Schuld war.', face = 'Serious' },
		{ 'It saved the lambs.', 'Es hat die Lämmer gerettet.' },
		{ 'How many lambs lived?', 'Wie viele Lämmer haben überlebt?' })
	Pell.Surprise { 'The lambs. …Forty-one. All of them. Every sheep in Dellby comes from that winter.',
		'Die Lämmer. … Einundvierzig. Alle. Jedes Schaf in Dellby stammt aus diesem Winter.' }
	You.Does 'Denial'
	play.Tell { 'Her motion waits for somebody to second it. For once, she doesn’t.',
		'Ihr Antrag wartet darauf, dass sich jemand anschließt. Dieses eine Mal tut sie es nicht.' }
	play.Pause(1)
	Pell.Smile { 'Then the motion falls. Good heavens. What a lot of room it leaves.',
		'Dann ist der Antrag gescheitert. Du liebe Zeit. Wie viel Platz auf einmal ist.', does = 'Commit' }
	Pell.Proud { 'There shall be a feast, with a pudding! I require {color Accent}ten eggs{color_end} and {color Accent}five bottles of milk{color_end}.',
		'Es wird ein Fest geben, mit Pudding! Ich benötige {color Accent}zehn Eier{color_end} und {color Accent}fünf Flaschen Milch{color_end}.', does = 'TalkC' }
end

function main()
	play.Stage(function()
		play.GoesTo 'Ft_room_01'
		people.SendAway()
		You.Stands(0.8, 297.4, 'southeast')
		Pell.Stands(-0.6, 297.2, 'southwest')
		play.Music 'tender'
		play.Camera.Shows { at = {-0.1, 0.9, 297}, distance = 7, pitch = 18 }
	end)
	Confession()
	Absolution()
	beat.Curtain()
end
