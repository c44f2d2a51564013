-- The palms are dressed for winter, and everybody keeps up appearances.
local play, beat, stages = require 'Play', require 'Beat', require 'Stages'
local You, Osbert, Maud = play.Cast('You', 'Osbert', 'Maud')

function main()
	if not beat.HandIn() then return end
	stages.Outdoors('merry', function()
		You.Stands(-72.2, -23.8, 'southeast')
		Osbert.Stands(-74.6, -23.6, 'southwest')
		Maud.Stands(-67.8, -24, 'east')
		play.Prop('Palm', -73.4, -24.8)
		play.Prop('Palm', -76, -25, 50)
		play.Camera.Shows { at = {-73.5, 2.8, -24}, distance = 7.4, pitch = 14, turn = -8 }
	end)
	Osbert.Proud { 'Knit one, purl one. “A palm in wool is a basket full.”',
		'Eins rechts, eins links. „Trägt die Palme einen Schal, ist der Winter ihr egal.“' }
	Maud.Walks(-71.1, -23.6).Arrives()
	Maud.Faces(You)
	Osbert.Shy { 'Only for the look of it, my love. The compost does the work.',
		'Nur fürs Auge, meine Liebe. Die Arbeit macht der Kompost.', feels = 'SWEAT' }
	Maud.Smile { 'Of course it does, dear. HE HASN’T A CLUE.',
		'Natürlich, Lieber. ER HAT KEINE AHNUNG.', feels = 'HEART' }
	Osbert.Faces(You)
	Osbert.Smile { 'Not a clue. You should try it, marriage. I’ve told Gregor to draw you a {color Accent}family house{color_end}.',
		'Nicht die geringste. Solltest du auch mal versuchen, die Ehe. Gregor zeichnet dir schon ein {color Accent}Familienhaus{color_end}.', does = 'Nod' }
	beat.Curtain()
end
