-- Ulf gets as far as the second sleeper of the track.
local play, beat, stages = require 'Play', require 'Beat', require 'Stages'
local You, Ulf = play.Cast('You', 'Ulf')

function main()
	stages.Outdoors('suspense', function()
		You.Stands(-48.4, -58.8, 'east')
		Ulf.Stands(-50, -58.6, 'south')
		play.Prop('Lamps', -51.8, -60.6, 15)
		play.Camera.Shows { at = {-49.8, 8, -60}, distance = 8, pitch = 14, turn = -14 }
	end)
	Ulf.Serious { 'Right. Here I go. Don’t talk, I’m being brave.',
		'So. Ich geh jetzt. Nicht reden, ich bin gerade mutig.', does = 'Guts' }
	Ulf.Walks(-50, -61.6).Arrives()
	play.Pause(0.8)
	play.Sound 'SE_051'
	play.Tell { 'Somewhere far below, one drop of water falls.', 'Irgendwo tief unten fällt ein einzelner Tropfen.' }
	Ulf.Feels 'SURPRISE'
	Ulf.Runs(-50.2, -59.6).Arrives()
	play.Music 'merry'
	Ulf.Faces(You)
	You.Faces(Ulf)
	Ulf.Shy { 'That’s the furthest I’ve been. It’s mostly as I imagined.',
		'So weit war ich noch nie. Es ist ungefähr so, wie ich dachte.', feels = 'SWEAT' }
	Ulf { 'I’ll go if you go first. Right down to where the silver is, and then all the way up again.',
		'Ich geh, wenn du vorgehst. Bis runter zum Silber, und dann den ganzen Weg wieder rauf.', does = 'TalkA' }
	Ulf { 'Bring {color Accent}three silver ore{color_end}. It’s the coming back I’d like to see done.',
		'Bring {color Accent}drei Brocken Silbererz{color_end} mit. Vor allem das Wiederkommen würde ich gern mal sehen.' }
	beat.Curtain()
end
