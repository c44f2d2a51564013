-- Winnie shows what is natural about her spring.
local play, beat, stages = require 'Play', require 'Beat', require 'Stages'
local You, Winnie, Ulf = play.Cast('You', 'Winnie', 'Ulf')

function main()
	stages.Doorstep(You, Winnie, 'village')
	Winnie.Shy { 'Secrets are shocking for the circulation, dear. I know a woman who hasn’t slept since the soup. Walk with me.',
		'Geheimnisse sind Gift für den Kreislauf, Liebes. Ich kenne eine, die schläft seit der Suppe nicht mehr. Komm mal mit.' }
	play.Stage(function()
		You.Stands(-17.9, -54.9, 'southeast')
		Winnie.Stands(-21.5, -55, 'southwest')
		Ulf.Stands(-22.8, -55.4, 'southwest')
		play.Camera.Shows { at = {-20.2, 7.4, -55.6}, distance = 8.8, pitch = 20 }
	end)
	Winnie { 'This woman has a natural hot spring. Only it’s a pond. With something in it.',
		'Diese Frau hat eine natürliche heiße Quelle. Nur ist es ein Teich. Mit was drin.' }
	play.Sound 'SPLASH'
	play.Prop('Sock', -19.2, -57.4, 0, 0.1).Moves(-19.1, -56.4, 1.5, 1.2)
	play.Music 'merry'
	You.Feels 'SURPRISE'
	play.Pause(1.6)
	Ulf.Surprise { 'That’s my sock.', 'Das ist meine Socke.' }
	Winnie.Sad { 'It’s me, dear. I’m the woman. And it’s so tired it’s only lukewarm. I’ve had to say we’re airing.',
		'Ich bin’s, Liebes. Ich bin die Frau. Und der Stern ist so müde, es wird nur noch lauwarm. Darum lüften wir angeblich.', does = 'Sad' }
	Ulf { 'The mine used to breathe warm. Before the rocks came down. I was quite glad of the rocks.',
		'Aus dem Bergwerk kam es früher warm. Bevor die Felsen runterkamen. Ich war ganz froh über die Felsen.', does = 'Think' }
	Winnie.Smile { 'Hammering is wonderful for the shoulders. Go and {color Accent}break that rockfall{color_end}, dear.',
		'Hämmern ist herrlich für die Schultern. Geh und {color Accent}zerschlag den Felssturz{color_end}, Liebes.' }
	beat.Curtain()
end
