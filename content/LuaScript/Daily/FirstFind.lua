-- Somebody has a word for the player's first egg, ore or fish.
local play, finds = require 'Play', require 'FirstFinds'

local words = {}

function words.Egg(Midge)
	Midge.Serious { 'Halt! Inspection. What have you got there?', 'Halt! Kontrolle. Was hast du da?' }
	Midge.Surprise { 'An egg. Your very own hen made that. On purpose!',
		'Ein Ei. Das hat deine eigene Henne gemacht. Mit Absicht!', feels = 'SURPRISE' }
	Midge { 'Seven out of ten. It rolls away.', 'Sieben von zehn. Es rollt weg.' }
end

function words.Milk(Bruna)
	Bruna { 'Is that your first milk? Let me smell.', 'Ist das deine erste Milch? Lass mal riechen.' }
	Bruna.Smile { 'Sweet, and still warm. She trusts you. That’s the best compliment you’ll get with a tail on.',
		'Süß und noch warm. Sie traut dir. Ein schöneres Kompliment mit Schwanz gibt es nicht.' }
end

function words.Wool(Ivo)
	Ivo.Surprise { 'You’ve shorn her! Did she, um. Was it…', 'Du hast geschoren! Hat sie, ähm. War es …' }
	Ivo.Smile { 'Good. Tell her the new figure is very, um. She’ll know.',
		'Gut. Sag ihr, die neue Figur ist sehr, ähm. Sie weiß dann schon.' }
end

function words.Ore(Ulf)
	Ulf.Surprise { 'You came back up. And Himself let you take something!',
		'Du bist wieder oben. Und der Alte hat dir was mitgegeben!' }
	Ulf { 'Copper. It’s a bit like a lamp that hasn’t been lit yet. Look after it.',
		'Kupfer. Das ist fast wie eine Lampe, die noch nicht brennt. Pass gut drauf auf.' }
end

function words.Fish(Eskil)
	play.Tell { 'Somebody has been standing behind you. He looks at your fish, then at you, then at the fish.',
		'Hinter dir hat jemand gestanden. Er sieht deinen Fisch an, dann dich, dann den Fisch.' }
	Eskil { 'Mm.', 'Mm.', does = 'Nod' }
	play.Tell { 'You may fish here.', 'Du darfst hier angeln.' }
end

function main()
	for _, find in ipairs(finds) do
		if EventManager.RunningEvent == find.event + finds.NOTICING then
			return EventManager.ExecuteGetItemEvent(ItemId[find.item])
		elseif EventManager.RunningEvent == find.event then
			local them = play.Cast(find.who)
			play.Portraits { FrontRight = them }
			words[find.name](them)
			play.Curtain()
		end
	end
end
