-- The box is shut, and the deed wants its stamp.
local play, story = require 'Play', require 'Story'
local Toni = play.Cast 'Toni'

function main()
	play.Portraits { FrontLeft = Toni }
	if story.TurnipInBag() then
		Toni.Smile { 'That’s trade! You’ll be paid while you sleep, which is the best way.',
			'So geht Handel! Bezahlt wirst du im Schlaf. Besser geht’s nicht.', does = 'Nod' }
	else
		Toni.Surprise { 'Not one left? Well, manners aren’t everything. You’ll be paid while you sleep.',
			'Keine mehr übrig? Na, Anstand ist nicht alles. Bezahlt wirst du im Schlaf.' }
	end
	Toni { 'The deed still needs the mayor’s stamp. Out of the gate, over the bridge, {color Accent}to the square{color_end}.',
		'Auf der Urkunde fehlt noch der Stempel. Zum Tor raus, über die Brücke, {color Accent}zum Dorfplatz{color_end}.' }
	Toni.Shy { 'No need to read it on the way. It’s bad for the eyes. Run!',
		'Unterwegs lesen musst du sie nicht. Schlecht für die Augen. Lauf!', feels = 'SWEAT' }
	play.Curtain()
	story.Set(story.BeatFlag(1, 3))
	ObjectUtil.ResetNpcSchedule()
	play.TaskDone 'Que_Ch01_03'
	play.Task 'Que_Ch01_04'
end
