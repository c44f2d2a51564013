-- The wedding on the Green. The mayor seconds the vows, and Blot sees to the certificate.
local play, wait, set, people, family =
	require 'Play', require 'Wait', require 'Set', require 'Cast', require 'Family'
local You, Spouse, Pell, Midge, Eventide, Blot, Rosalba, Osbert, Maud, Gregor, Bruna, Eskil, Otto, Toni = family.Cast(
	'Pell', 'Midge', 'Eventide', 'Blot', 'Rosalba', 'Osbert', 'Maud', 'Gregor', 'Bruna', 'Eskil', 'Otto', 'Toni')
local X, Z = 28.4, 15

local function Change(Clothes)
	Clothes()
	wait.Frame()
	wait.For(function() return not PlayerManager.IsPlayerLoading end)
	wait.Frame()
end

-- Everybody's wedding clothes are the row after their own; Toni's are two on.
local function InWeddingClothes(role)
	local person = role.person
	role.person = setmetatable({ id = person.id + (person.name == 'Toni' and 2 or 1) }, { __index = person })
end

local function AtTheDoor()
	play.Stage(function()
		people.SendAway()
		You.Stands(54, -3, 'south')
		Midge.Stands(52.7, -2.7, 'southwest')
		play.Camera.Shows { You, Midge, distance = 5.5, pitch = 12 }
	end)
	Midge.Serious { 'You’re getting married in ten minutes and there is straw on you. Three.',
		'Du heiratest in zehn Minuten und hast Stroh an dir. Drei Punkte.', does = 'Denial' }
	Midge { 'Go and change. I’ll hold everybody still.', 'Zieh dich um. Ich halte so lange alle fest.' }
end

local function OnTheGreen()
	set.Up(You, Spouse, { X, Z, music = 'BGM_016', hour = 11, distance = 11, pitch = 17, more = function()
		GameInfo.PushWeather(WeatherId.Sunny)
		set.Prop('Arch', X, Z - 1.6)
		Pell.Stands(X, Z - 1.2, 'south')
		Eventide.Stands(X - 2.2, Z - 1, 'southwest')
		Blot.Stands(X - 1.9, Z + 0.1, 'southwest')
		Midge.Stands(X + 1.9, Z + 0.1, 'southeast')
		if Spouse.person.name ~= 'Toni' then Toni.Stands(X + 2.2, Z - 1, 'southeast') end
		for i, guest in ipairs { Rosalba, Osbert, Maud } do
			guest.Stands(X + 2.4 + i * 0.5, Z - 0.9 + i * 0.95, 'southeast')
		end
		for i, guest in ipairs { Gregor, Bruna, Eskil } do
			guest.Stands(X - 2.4 - i * 0.5, Z - 0.9 + i * 0.95, 'southwest')
		end
		Otto.Stands(X + 4.6, Z - 0.6, 'southeast')
	end })
end

-- The two stand before the guests, not before each other, so that everybody sees them smile.
local function ComeForward()
	for _, each in ipairs { You, Spouse } do
		each.Faces 'south'
		each.Looks 'Smile'
	end
	play.Camera.Shows { You, Spouse, distance = 7.5, pitch = 14, seconds = 2 }
end

local function Vows()
	Pell { 'I call this wedding to order. There is one item.',
		'Ich eröffne die Hochzeit. Es gibt einen Tagesordnungspunkt.', does = 'TalkC' }
	Maud { 'DON’T THEY LOOK LOVELY. I’M WHISPERING.', 'SEHEN SIE NICHT REIZEND AUS. ICH FLÜSTERE.' }
	ComeForward()
	Pell { '{m_name} has the floor.', 'Das Wort hat {m_name}.' }
	family.OwnWords(Spouse, 'vow')
	Pell.Smile { 'Seconded.', 'Ich schließe mich an.', does = 'NodOne' }
	Pell.Asks(
		{ 'And {p_name}? In all weathers, in glut and in blight?',
			'Und {p_name}? Bei jedem Wetter, in fetten Jahren und bei Blattläusen?' },
		{ 'I do.', 'Ja, ich will.' },
		{ 'I so move.', 'Ich stelle den Antrag.' })
	Pell.Smile { 'Seconded. Any against? I am looking at you all. Carried!',
		'Ich schließe mich an. Gegenstimmen? Ich sehe euch alle. Angenommen!', does = 'Guts' }
end

local function Rejoicing()
	You.Looks 'Smile'
	Spouse.Looks 'Smile'
	if not wait.IsSkipping() then ObjectUtil.PlayConfettiEffect() end
	You.Feels 'HEART'
	Spouse.Feels 'HEART'
	for _, guest in ipairs { Rosalba, Osbert, Maud, Gregor, Bruna, Midge, Toni } do guest.Does 'Clap' end
	play.Camera.Shows { You, Spouse, distance = 8, pitch = 12, turn = -28, dissolves = true }
	play.Camera.Shows { You, Spouse, distance = 8, pitch = 12, turn = 28, seconds = 4 }
	play.Pause(4)
	play.Camera.Shows { You, Spouse, distance = 10, pitch = 15, seconds = 1.5 }
	Otto.Does 'DcjButton'
	play.Pause(1.2)
	play.Sound 'SHUTTER'
	play.Pause(1.3)
	Eskil.Smile { 'Mm.', 'Mm.' }
	Eventide { 'It only remains to file the certificate, without which none of this has… Blot?',
		'Bleibt nur, die Urkunde abzulegen, ohne die all dies nicht … Blot?', does = 'Letter' }
	Blot { 'Mmf. Had a ribbon on.', 'Mmpf. War ein Schleifchen dran.' }
	Eventide.Smile { 'Then it can never be withdrawn. I regret to say that it is for ever.',
		'Dann kann sie nie mehr zurückgenommen werden. Ich bedaure: Es ist für immer.' }
	Midge.Shy { 'Ten. Don’t tell anybody I’ve got one.', 'Zehn Punkte. Sagt keinem, dass ich so viele habe.' }
	Rosalba.Smile { 'Now everybody eats!', 'Und jetzt wird gegessen!', does = 'Cheer' }
	play.Pause(1)
end

function main()
	local spouse = Spouse.person.id
	AtTheDoor()
	play.FadeOut()
	Change(PlayerManager.EnterWedding)
	InWeddingClothes(Spouse)
	OnTheGreen()
	Vows()
	Rejoicing()
	set.Strike(function()
		ObjectUtil.StopConfettiEffect()
		GameInfo.PopWeather()
		Change(PlayerManager.ExitWedding)
		GameInfo.SetPartner(spouse)
		GameInfo.SetWeddingDay(0)
		Child.GotoNextPhase()
		ObjectUtil.ResetNpcSchedule()
		EnvironmentCS.SetClock(22, 0)
		play.StayDark()
	end)
	FastTravel.GoEndroll()
end
