-- There was nothing up the pines. Otto has noticed something about his pictures of the search.
local play, beat = require 'Play', require 'Beat'
local You, Toni, Hedda, Otto = play.Cast('You', 'Toni', 'Hedda', 'Otto')

function main()
	play.Stage(function()
		You.Stands(-66.4, -52, 'southeast')
		Toni.Stands(-68, -52.2, 'southwest')
		Hedda.Stands(-69.4, -51.6, 'southwest')
		Otto.Stands(-64.6, -51.4, 'southeast')
		play.Music 'merry'
		play.Camera.Shows { at = {-67, 7.9, -52}, distance = 7.6, pitch = 22 }
	end)
	Toni.Amazed { 'Nothing! Well, I’m astonished. We’ll try the sea next. All of it.',
		'Nichts! Also, ich bin baff. Als Nächstes suchen wir im Meer. Überall.', does = 'Doubt' }
	Hedda { 'Good pine. Forty metres of edging. Did {color Accent}your last field{color_end} on the way.',
		'Gute Kiefer. Vierzig Meter Einfassung. Hab {color Accent}dein letztes Feld{color_end} gleich mitgemacht.',
		does = 'NodOne' }
	Otto { 'The search party, baffled. Hold that!', 'Der Suchtrupp, ratlos. So bleiben!', does = 'DcjButton' }
	play.Sound 'SE_145'
	Toni.Does 'Surprise'
	play.Pause(0.8)
	Toni.Shy { 'Is that the time? Post doesn’t deliver itself, lovely trees, bye!',
		'Schon so spät? Die Post trägt sich nicht selbst aus, schöne Bäume, tschüs!', feels = 'SWEAT' }
	Toni.Runs(-60.5, -54.6)
	play.Pause(1.2)
	You.Faces(Otto)
	Otto.Serious { 'Overexposed again. Always the same corner. …{color Accent}Come by my wagon.{color_end} I want to look out an old print.',
		'Wieder überbelichtet. Immer dieselbe Ecke. … {color Accent}Komm mal zu meinem Wagen.{color_end} Ich such einen alten Abzug raus.', does = 'Think' }
	beat.Curtain()
end
