-- What the scenes of the three contests share. Mayor Pell hosts them all. Levels count from 0.
local play, story, people = require 'Play', require 'Story', require 'Cast'
local contest = { OPENS = 10, CLOSES = 16, FishingWon = 621, RacesWon = 622 }

local JUDGING_IS_OPEN, JUDGING_DAY, THEMES_NAMED = 1992, 14, 620
local VILLAGE, HAPPINESS = 1, 30 -- the row of HappinessParam, and what a win adds to it

-- Entering

-- Brings the mayor to the desk. False when she has turned the player away, because it isn't the hour.
function contest.Receives(Pell, closes)
	play.Portraits { FrontLeft = Pell }
	local hour = GameInfo.GetCurrentTime().Hour
	if hour >= contest.OPENS and hour < closes then return true end
	if hour >= 6 and hour < contest.OPENS then
		Pell { 'Entries open at ten. Until then, that bell is out of order.',
			'Die Meldeliste öffnet um zehn. Bis dahin ist die Klingel nicht stimmberechtigt.' }
	else
		Pell { 'This season’s contest is closed and minuted. There will be another.',
			'Der Wettbewerb ist beendet und protokolliert. Nächste Jahreszeit wieder.' }
	end
	return false
end

-- Offers the levels that are won, and the next. Gives none when the player declines.
function contest.AsksLevel(Pell, won)
	local answers = {
		{ 'Beginners', 'Anfänger' },
		{ 'Old hands', 'Fortgeschrittene' },
		{ 'Champions', 'Meisterklasse' },
	}
	local offered = math.min(won + 1, #answers)
	answers[offered + 1] = { 'Not this time', 'Diesmal nicht' }
	local answer = Pell.Asks(
		{ 'In which class shall I enter you?', 'In welcher Klasse darf ich dich melden?', cancel = true },
		table.unpack(answers, 1, offered + 1))
	if answer <= offered then return answer - 1 end
	contest.Declined(Pell)
end

function contest.Declined(Pell)
	Pell { 'One abstention. Noted, without reproach.', 'Eine Enthaltung. Ohne Vorwurf vermerkt.' }
end

-- The judging's themes

function contest.ReadsThemes(Pell, level)
	Tournament.ActivateEvaluationTheme()
	Tournament.SetArgEvaluationMessageAll(level)
	Pell(({
		{ 'The judges wish to see {color Accent}{arg_mes 0}{color_end}.',
			'Die Jury wünscht {color Accent}{arg_mes 0}{color_end} zu sehen.' },
		{ 'The judges wish to see {color Accent}{arg_mes 0}{color_end} and {color Accent}{arg_mes 1}{color_end}.',
			'Die Jury wünscht {color Accent}{arg_mes 0}{color_end} und {color Accent}{arg_mes 1}{color_end} zu sehen.' },
		{ 'The judges wish to see {color Accent}{arg_mes 0}{color_end}, {color Accent}{arg_mes 1}{color_end} and {color Accent}{arg_mes 2}{color_end}.',
			'Die Jury wünscht {color Accent}{arg_mes 0}{color_end}, {color Accent}{arg_mes 1}{color_end} und {color Accent}{arg_mes 2}{color_end} zu sehen.' },
	})[level + 1])
end

-- The first talk with the mayor in a season, up to the end of the judging, is about that. True when it was.
function contest.NamesThemes(villager)
	local day, season = GameInfo.GetCurrentDate().Day + 1, story.Season()
	local isOver = day > JUDGING_DAY or day == JUDGING_DAY and GameInfo.GetCurrentTime().Hour >= contest.CLOSES
	if villager.person.name ~= 'Pell' or not story.Has(JUDGING_IS_OPEN) or isOver
		or GameInfo.GetEventFlagInt(THEMES_NAMED) == season then
		return false
	end
	GameInfo.SetEventFlag(THEMES_NAMED, season)
	if day == JUDGING_DAY then
		villager { 'Public notice! The judging is today, from ten till four. Come to my table on the square.',
			'Bekanntmachung! Heute ist Preisschau, von zehn bis vier. Komm an meinen Tisch auf dem Dorfplatz.' }
	else
		villager { 'Public notice! The judging is on the 14th, on the square, from ten.',
			'Bekanntmachung! Die Preisschau ist am 14., auf dem Dorfplatz, ab zehn.' }
	end
	contest.ReadsThemes(villager, math.min(Tournament.GetEvaluationClearFlag(), 2))
	return true
end

-- Ceremonies

-- Stands the entrants in a row that faces the camera, with the mayor at its end.
function contest.LineUp(x, z, Pell, entrants)
	people.SendVillagersAway()
	for i, entrant in ipairs(entrants) do entrant.Stands(x + 2.4 - 1.2 * i, z, 'south') end
	Pell.Stands(x + 2.6, z + 0.3, 'southeast')
	play.Camera.Shows { at = {x + 0.1, Pell.Position().y + 0.7, z}, distance = 9, pitch = 16 }
end

-- Cheers whoever has that key of CharacterParam; none of the rivals means the player. Gives the winner's role.
function contest.Cheers(winnerId, You, rivals)
	local winner = You
	for _, rival in ipairs(rivals) do
		if rival.person.id == winnerId then winner = rival end
	end
	for _, entrant in ipairs { You, table.unpack(rivals) } do entrant.Does(entrant == winner and 'Win' or 'Clap') end
	play.Sound 'SE_065'
	ObjectUtil.PlayConfettiEffect()
	play.Pause(2)
	ObjectUtil.StopConfettiEffect()
	return winner
end

function contest.Congratulates(Pell, level)
	Pell.Smile(({
		{ 'I move that you be promoted to the old hands. Seconded. Carried!',
			'Ich beantrage deinen Aufstieg zu den Fortgeschrittenen. Ich schließe mich an. Angenommen!' },
		{ 'Next time you may meet the champions. They are the same people, trying.',
			'Nächstes Mal darfst du zur Meisterklasse. Dieselben Leute, nur strengen sie sich an.' },
		{ 'Champion of Dellby! Your name goes on the board, as soon as Gregor has built it.',
			'Der Meistertitel von Dellby! Dein Name kommt auf die Tafel, sobald Gregor sie gebaut hat.' },
	})[level + 1])
	Quest.HappinessPointUp(VILLAGE, HAPPINESS)
end

-- For the race and the fishing contest: opens the next level, and hands over this one's { item, count }.
function contest.Rewards(Pell, level, flag, prizes)
	contest.Congratulates(Pell, level)
	GameInfo.SetEventFlag(flag, math.max(GameInfo.GetEventFlagInt(flag), level + 1))
	play.Give(table.unpack(prizes[level + 1]))
	Pell { 'And the prize, for which I shall need a receipt.', 'Und der Preis. Gegen Quittung.' }
end

function contest.Consoles(Pell, item, count)
	play.Give(item, count)
	Pell.Smile { 'Nobody leaves empty-handed. It is in the by-laws.',
		'Niemand geht leer aus. So steht es in der Satzung.' }
end

return contest
