-- Toni corks the seventh bottle.
local play, beat, stages, story = require 'Play', require 'Beat', require 'Stages', require 'Story'
local You, Toni = play.Cast('You', 'Toni')

function main()
	local Eventide, Tick = stages.Inkwell(You, Toni, 'Marble')
	Toni.Serious { 'One marble, for the Night Office. Eighteen years late. It’s the only thing I’ve ever delivered late.',
		'Eine Murmel fürs Nachtamt. Achtzehn Jahre zu spät. Das Einzige, was ich je zu spät zugestellt hab.' }
	Eventide { 'I have known since the first morning. It was shining on my forms.',
		'Ich weiß es seit dem ersten Morgen. Er schien auf meine Formulare.' }
	Eventide.Smile { 'I regret that I mislaid the fact. Repeatedly.',
		'Bedauerlicherweise habe ich diese Kenntnis verlegt. Mehrfach.', does = 'NodOne' }
	You.Does 'GiveItem'
	play.Music 'tender'
	play.Prop('Lamp', 24.8, -53.6)
	play.Sound 'SE_128'
	Toni.Amazed { 'Is that for… It’s red. It’s got a little door. It’s going to need so much looking after!',
		'Ist die für … Sie ist rot. Sie hat ein Türchen. Um die muss man sich ja ständig kümmern!', feels = 'HAPPY' }
	Toni.Smile { 'All right. Go on, marble. Let me do the cork.', 'Na gut. Ab mit dir, Murmel. Den Korken mach ich.' }
	stages.StarGoesIn(Toni)
	stages.Cork()
	Tick.Smile { 'Seven!', 'Sieben!', does = 'CheerW' }
	Toni.Faces(You)
	play.Camera.Shows { You, Toni, distance = 5.8, pitch = 9, height = 0.3, seconds = 1.5 }
	Toni.Asks(
		{ 'So. Purely for the seed catalogues. What will you sow next year?',
			'Also. Nur wegen der Saatkataloge. Was säst du nächstes Jahr?', face = 'Shy' },
		{ 'Strawberries. You like them.', 'Erdbeeren. Die magst du.' },
		{ 'Something slow. An oak.', 'Was Langsames. Eine Eiche.' })
	Toni.Smile(story.GoesOutWith 'Toni'
		and { 'Next year. Good. That’s… good. I’ll put us down for it.',
			'Nächstes Jahr. Gut. Das ist … gut. Ich trag uns dafür ein.', feels = 'HAPPY' }
		or { 'Next year. Good. That’s… good. I’ll put you down for it.',
			'Nächstes Jahr. Gut. Das ist … gut. Ich trag dich dafür ein.', feels = 'HAPPY' })
	beat.Curtain()
end
