-- The Night Office gives notice of a child.
local play, set, family = require 'Play', require 'Set', require 'Family'
local You, Spouse, Eventide = family.Cast 'Eventide'

function main()
	family.InTheParlour(You, Spouse, function(x, z) Eventide.Stands(x, z - 1.1, 'south') end)
	Eventide { 'Forgive the hour. I was on my way to bed, and this was at the bottom of the tray.',
		'Verzeiht die Stunde. Ich wollte gerade zu Bett, da lag dies ganz unten im Korb.', does = 'Letter' }
	Eventide.Serious { '“Advice of delivery. One person, very small, to this address, in a fortnight.”',
		'„Lieferankündigung. Eine Person, sehr klein, an diese Anschrift, in vierzehn Tagen.“', does = 'Letter' }
	You.Feels 'SURPRISE'
	Spouse.Does 'Surprise'
	family.OwnWords(Spouse, 'news')
	local answer = Eventide.Asks(
		{ 'Blot has eaten one word. Did it say a boy, do you suppose, or a girl?',
			'Ein Wort hat Blot gefressen. Stand da wohl Junge oder Mädchen?' },
		{ 'Whoever comes is welcome.', 'Wer kommt, ist willkommen.' },
		{ 'A boy.', 'Ein Junge.' },
		{ 'A girl.', 'Ein Mädchen.' })
	Child.SetSex(answer == 2 or answer == 1 and ObjectUtil.GetRandom(0, 1) == 1)
	Eventide.Smile { 'So noted. It is not a loan, I should add. This one you may keep.',
		'Ist vermerkt. Es handelt sich übrigens um keine Leihgabe. Dieses dürft ihr behalten.', does = 'Nod' }
	set.Closer(You, Spouse)
	Spouse.Feels 'HEART'
	play.Pause(2)
	set.Strike(Child.GotoNextPhase)
end
