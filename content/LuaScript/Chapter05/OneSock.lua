-- The third star comes with an enclosure.
local play, beat, stages = require 'Play', require 'Beat', require 'Stages'
local You, Winnie = play.Cast('You', 'Winnie')

function main()
	local Eventide, Tick, Cross, Blot = stages.Inkwell(You, Winnie, 'Sock')
	Winnie.Smile { 'Here he is. A bit wrinkled, but who isn’t, after fifty years in the bath?',
		'Da ist er. Etwas schrumpelig, aber wer wäre das nicht, nach fünfzig Jahren Wanne?' }
	stages.StarGoesIn(Winnie, 'EmptySock')
	stages.Cork()
	Cross.Serious { 'Objection. There is a remainder.', 'Einspruch. Es bleibt ein Rest.' }
	Eventide.Serious { 'Sock, one, left. It was not lent, so it cannot be returned. It must be receipted separately.',
		'Socke, eine, links. Nicht entliehen, also nicht rückgabefähig. Sie ist gesondert zu quittieren.', does = 'Letter' }
	play.Sound 'STAMP'
	Blot.Walks(23, -53.8).Arrives()
	Winnie.Does 'Wait'
	play.Sound 'SE_032'
	Blot.Smile { 'Mmf. Wool.', 'Mmpf. Wolle.', feels = 'HEART' }
	Eventide.Sad { 'Filed.', 'Abgelegt.' }
	Tick.Smile { 'Under B! Four to go!', 'Unter B! Noch vier!' }
	beat.Curtain()
end
