-- Eskil has watched the sea for nine years. She comes by bus.
local play, beat, stages = require 'Play', require 'Beat', require 'Stages'
local You, Toni, Paloma, Eskil, Hedda = play.Cast('You', 'Toni', 'Paloma', 'Eskil', 'Hedda')

local function AtTheStop()
	local bus
	play.Stage(function()
		You.Stands(-74.4, -1.9, 'southeast')
		Toni.Stands(-75.4, -2.3, 'southeast')
		bus = play.Prop('Bus', -85, 0)
		play.Camera.Shows { at = {-77.4, 2.9, -1.4}, distance = 10, pitch = 14 }
		bus.Moves(-78.6, 0, 0, 2.4)
	end)
	play.Pause(2.2)
	Toni.Shy { 'Please don’t be a tripper. Please don’t be a tripper.',
		'Bitte kein Ausflügler. Bitte kein Ausflügler.' }
	play.Stage(function() -- The bus has turned round meanwhile.
		play.Sound 'SE_039'
		Paloma.Stands(-78, -2.1, 'southwest')
		play.Prop('Case', -78.8, -2.1)
		bus.Vanishes()
		bus = play.Prop('Bus', -78.6, 0, 180)
		bus.Moves(-90, 0, 0, 3.2)
	end)
	play.Pause(2)
	bus.Vanishes()
	play.Camera.Shows { at = {-76.4, 2.7, -2}, distance = 6.8, pitch = 12, seconds = 1 }
	Paloma.Faces(You)
	Paloma { 'I got some post. They had to take the door off. Where is he?',
		'Ich hatte Post. Man musste die Tür aushängen. Wo ist er?' }
	Toni.Shy { 'Watching for your ship.', 'Er hält nach deinem Schiff Ausschau.', feels = 'SWEAT' }
end

local function OnTheJetty()
	play.Stage(function()
		play.Music 'tender'
		Toni.Vanishes()
		Eskil.Stands(-50.4, 61.8, 'south')
		Paloma.Stands(-49.7, 57, 'south')
		You.Stands(-48, 61.7, 'southeast')
		Hedda.Stands(-49.8, 52, 'south')
		play.Camera.Shows { at = {-49.6, 1.8, 61}, distance = 6.6, pitch = 10 }
	end)
	Paloma.Walks(-48.95, 61.8).Arrives()
	Paloma { 'Anything?', 'Und? Was zu sehen?' }
	Eskil.Sad { 'Mm.', 'Mm.', does = 'Denial' }
	play.Pause(1.6)
	Eskil.Faces(Paloma)
	Eskil.Looks 'Amazed'
	Eskil.Feels 'SURPRISE'
	play.Pause(1.4)
	Paloma.Faces(Eskil)
	Paloma.Shy { 'There’s been a bus since I was six, Dad.', 'Es gibt einen Bus, Papa. Seit ich sechs bin.' }
	Eskil.Smile { 'Stay.', 'Bleib.', feels = 'HEART' }
	Hedda.Walks(-49.65, 59.8)
	Paloma.Smile { 'No need to go on about it. But I’m not staying without my kiln.',
		'Nun halt keine Reden. Aber ohne meinen Ofen bleibe ich nicht.' }
	Hedda.Arrives()
	Hedda { 'Measured it already. {color Accent}Twenty logs.{color_end} Bring them to me.',
		'Schon ausgemessen. {color Accent}Zwanzig Scheite.{color_end} Zu mir.', does = 'Nod' }
end

function main()
	stages.Doorstep(You, Toni, 'merry')
	Toni.Smile { 'No answer from the city. Better! The driver says he has a passenger! Run!',
		'Keine Antwort aus der Stadt. Besser! Der Busfahrer sagt, er hat einen Fahrgast! Lauf!', does = 'Cheer' }
	AtTheStop()
	OnTheJetty()
	beat.Curtain()
end
