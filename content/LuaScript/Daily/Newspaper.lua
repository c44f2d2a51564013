-- The Dellby Murmur: the day's headline, and the weather of the next three days.
local play = require 'Play'

local headlines = {
	{ 'CLOCK STILL FOUR MINUTES SLOW. Experts late for meeting.',
		'UHR GEHT WEITER VIER MINUTEN NACH. Experten verspäten sich.' },
	{ 'BUS ARRIVES. Leaves again. Full story, pages two to six.',
		'BUS KOMMT AN. Fährt wieder ab. Alles dazu auf den Seiten zwei bis sechs.' },
	{ 'MAYOR AGREES WITH MAYOR. Vote unanimous.', 'BÜRGERMEISTERIN STIMMT SICH ZU. Beschluss einstimmig.' },
	{ 'THURSDAY COMES AND GOES. Builder “as surprised as anyone”.',
		'DONNERSTAG VERSTRICHEN. Baumeister „selbst überrascht“.' },
	{ 'INSPECTOR GIVES THIS PAPER A THREE. We are proud to be mentioned.',
		'PRÜFERIN GIBT DIESEM BLATT DREI PUNKTE. Wir danken für die Erwähnung.' },
	{ 'FISHERMAN SPEAKS OUT: “Mm.”', 'FISCHER PACKT AUS: „Mm.“' },
	{ 'PEDLAR SELLS LAST ONE for eleventh time.', 'HÄNDLER VERKAUFT LETZTES STÜCK zum elften Mal.' },
	{ 'SUNDIAL STOPS OVERNIGHT. Working again by morning.',
		'SONNENUHR NACHTS STEHEN GEBLIEBEN. Störung am Morgen behoben.' },
	{ 'KRAKEN GAINS ARM. Witness was not at sea at the time.', 'KRAKE HAT NEUEN ARM. Zeuge war zur Tatzeit an Land.' },
	{ 'FOUND: one hat, large. Owner believed to be under it.',
		'GEFUNDEN: ein Hut, groß. Besitzerin vermutlich darunter.' },
	{ 'MOTH EATS COMPLAINT. Matter considered closed.', 'MOTTE FRISST BESCHWERDE. Vorgang gilt als erledigt.' },
}

local forecasts = {
	[WeatherId.Sunny] = { 'fine', 'heiter' },
	[WeatherId.Rainy] = { 'rain', 'Regen' },
	[WeatherId.Snow] = { 'snow', 'Schnee' },
	[WeatherId.BadWeather] = { 'STORM', 'STURM' },
	[WeatherId.Starbloom] = { 'fine, with starlight later', 'heiter, später Sternenlicht' },
}

function main()
	local date = GameInfo.GetCurrentDate()
	play.Cast()
	play.Sound 'PAGE'
	play.Tell(headlines[(28 * date.Month + date.Day) % #headlines + 1])
	for day = 1, 3 do
		local words = forecasts[GameInfo.GetCurrentWeather(day, AreaType.Default)]
		Message.SetArgMesLabelIdx(Message.GetLineLabel(words[1], words[2]), day - 1)
	end
	play.Tell { 'WEATHER EXPECTED. Tomorrow: {color Accent}{arg_mes 0}{color_end}. The day after: {arg_mes 1}. Then: {arg_mes 2}.',
		'WETTER ERWARTET. Morgen: {color Accent}{arg_mes 0}{color_end}. Übermorgen: {arg_mes 1}. Danach: {arg_mes 2}.' }
	play.CloseWindow()
end
