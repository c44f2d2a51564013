-- The compost is smuggled in, at the top of Maud's whisper.
local play, beat, chat = require 'Play', require 'Beat', require 'Chat'

function main()
	local Maud, You = play.CastTarget()
	if not beat.HandIn() then return end
	chat.Greet(Maud, You)
	Maud.Smile { 'IS THAT THE SECRET COMPOST? OH, IT’S LOVELY. IT’S WARM. NO STRING AT ALL.',
		'IST DAS DER GEHEIME KOMPOST? ACH, HERRLICH. GANZ WARM. UND KEIN STÜCK SCHNUR.', feels = 'HEART' }
	Maud { 'I BET TRUDY SHE COULDN’T CLEAR YOUR BRAMBLES BY LUNCH. YOU HAVE {color Accent}TWO MORE FIELDS{color_end}.',
		'ICH HAB MIT TRUDY GEWETTET, SIE SCHAFFT DEINE BROMBEEREN NIE BIS MITTAG. DU HAST {color Accent}ZWEI FELDER MEHR{color_end}.', does = 'Nod' }
	Maud.Shy { '{color Accent}OSBERT WANTS A WORD WITH YOU.{color_end} HE CAN’T POSSIBLY SUSPECT.',
		'{color Accent}OSBERT WILL DICH SPRECHEN.{color_end} ER KANN UNMÖGLICH WAS AHNEN.', feels = 'SWEAT' }
	beat.Curtain()
end
