-- The second star has been scrubbed, to no effect.
local play, beat, stages = require 'Play', require 'Beat', require 'Stages'
local You, Rosalba = play.Cast('You', 'Rosalba')

function main()
	local Eventide, Tick, Cross, Blot = stages.Inkwell(You, Rosalba)
	Rosalba.Serious { 'I’ve scoured it twice. Mind, it’s hot. And it’s thin; they’re all thin up there, I’ve looked.',
		'Zweimal gescheuert. Vorsicht, heiß. Und dünn ist er. Die sind alle so dünn da oben, ich hab geguckt.' }
	stages.StarGoesIn(Rosalba)
	Eventide.Sad { 'Forgive me. I seem to be weeping. It hasn’t happened since the comet.',
		'Verzeihung. Mir scheint, ich weine. Das hatte ich seit dem Kometen nicht mehr.' }
	Cross.Sad { 'Objection. Onion.', 'Einspruch. Zwiebel.', feels = 'SWEAT' }
	Blot.Walks(23.45, -54.4)
	Blot.Feels 'HUNGER'
	play.Pause(0.8)
	Eventide.Surprise { 'Blot, no. The cork, quickly.', 'Blot, nein. Den Korken, schnell.' }
	stages.Cork()
	Eventide { 'It will not air out. On clear nights, henceforth, people will look up and feel peckish.',
		'Das lüftet nicht mehr aus. In klaren Nächten wird man künftig nach oben sehen und Appetit bekommen.', does = 'Letter' }
	Rosalba.Proud { 'Good.', 'Gut so.', does = 'Nod' }
	Tick.Smile { 'Quite right! Five to go!', 'Ganz recht! Noch fünf!' }
	beat.Curtain()
end
