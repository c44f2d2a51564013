-- An old print: two children by the widow's hedge.
local play, beat = require 'Play', require 'Beat'
local You, Otto = play.Cast('You', 'Otto')

local X, Z = -65.6, -1.6 -- of the easel

function main()
	play.Stage(function()
		You.Stands(X + 1.3, Z + 0.6, 'southeast')
		Otto.Stands(X - 1.3, Z + 0.3, 'southwest')
		play.Prop('Print', X, Z)
		play.Music 'tender'
		play.Camera.Shows { at = {X, 3, Z}, distance = 6.6, pitch = 12 }
	end)
	Otto { 'Eighteen summers ago. I said “hold that”, and for once somebody did.',
		'Vor achtzehn Sommern. Ich sagte „So bleiben“, und ausnahmsweise blieb mal jemand so.', does = 'DcjPose' }
	play.Camera.Shows { at = {X, 3.02, Z}, distance = 2.3, pitch = 3, seconds = 2 }
	play.Pause(2.2)
	play.Tell { 'The widow’s hedge. Two children, both seven. One has a red mop, and has been crying.',
		'Die Hecke der Witwe. Zwei Kinder, beide sieben. Eins hat einen roten Schopf und hat geweint.' }
	play.Tell { 'The other has a scab on each knee, and is holding out something very bright.',
		'Das andere hat Schorf auf beiden Knien und hält ihm etwas sehr Helles hin.' }
	Otto { 'Your last day. You’d found it in the hedge. “It’s only a marble,” you said. “Keep it till I come back.”',
		'Dein letzter Tag. Du hattest es in der Hecke gefunden. „Nur eine Murmel“, hast du gesagt. „Behalt sie, bis ich wiederkomme.“' }
	play.Camera.Shows { at = {X, 2.5, Z}, distance = 6, pitch = 12, seconds = 1.2 }
	play.Camera.Arrives()
	You.Faces(Otto)
	Otto.Asks({ 'Marbles don’t fog a plate.', 'Von Murmeln wird keine Platte blind.', face = 'Serious' },
		{ 'The satchel lamp.', 'Die Lampe an der Tasche.' },
		{ 'I’d forgotten.', 'Das hatte ich vergessen.' })
	You.Does 'Sad'
	Otto.Sad { 'One of you never forgot. You’ll find the post {color Accent}on the jetty, after dark{color_end}.',
		'Das andere Kind hat es nie vergessen. Du findest die Post {color Accent}nach Einbruch der Nacht auf dem Steg{color_end}.' }
	Otto { 'That’s a remarkable face you’re making. …No. I’ll let that one go.',
		'Ein bemerkenswertes Gesicht machst du da. … Nein. Das lass ich mal aus.' }
	beat.Curtain()
end
