-- Toni knows what comes next.
local play, chat = require 'Play', require 'Chat'

local reminders = {
	Que_Ch01_01 = { 'Through the gate, in the field. Six turnips. The green end is the handle.',
		'Durchs Tor, auf dem Feld. Sechs Rüben. Das Grüne ist der Griff.' },
	Que_Ch01_02 = { 'First the hoe, then the seed, six times. The other way round only feeds the birds.',
		'Erst hacken, dann säen, sechsmal. Andersherum freuen sich nur die Vögel.' },
	Que_Ch01_06 = { 'The well is just past your house. Fill the can, then water six patches.',
		'Der Brunnen steht gleich neben dem Haus. Kanne füllen, sechs Stellen gießen.' },
	Que_Ch01_03 = { 'The box is just inside the gate. Five turnips in, one for manners.',
		'Die Kiste steht gleich hinterm Tor. Fünf Rüben rein, eine für den Anstand.' },
	Que_Ch01_04 = { 'Follow the road over the bridge. If you meet the bus, you’ve gone too far.',
		'Immer der Straße nach, über die Brücke. Wenn du den Bus triffst, war’s zu weit.' },
}

function main()
	local Toni, You = play.CastTarget()
	chat.Greet(Toni, You)
	for request, line in pairs(reminders) do
		if Quest.IsQuestReceived(QuestId[request]) then Toni.Smile(line) end
	end
	play.Curtain()
end
