-- The judging's desk: the player chooses a class, and hands in an entry for each of its themes.
local play, wait, contest = require 'Play', require 'Wait', require 'Contest'
local Pell = play.Cast 'Pell'

local pickers = {
	[EvaluationType.Animal_AnimalHouse] = UIWindow.OpenAnimalNote_Evaluation_AnimalHouse,
	[EvaluationType.Animal_MyHouse] = UIWindow.OpenAnimalNote_Evaluation_MyHouse,
}

local function ChooseLevel()
	if not contest.Receives(Pell, contest.CLOSES) then return nil end
	Pell.Smile { 'Welcome to the judging. The judges are myself.', 'Willkommen zur Preisschau. Die Jury bin ich.' }
	local level = contest.AsksLevel(Pell, Tournament.GetEvaluationClearFlag())
	if not level then return nil end
	contest.ReadsThemes(Pell, level)
	if Tournament.IsExistEvaluation(level) then return level end
	Pell.Sad { 'You haven’t all of that, and one cannot judge a promise. You have until four.',
		'Das hast du nicht alles, und Versprechen werden nicht prämiert. Du hast Zeit bis vier.' }
end

-- False when the player backs out. `said` notes for the whole entry what Pell needn't repeat.
local function HandIn(slot, said)
	play.Portraits { FrontLeft = Pell }
	Tournament.SetArgEvaluationMessage(slot, 0)
	Pell { 'Show me {arg_mes 0}. You will get it back.', 'Zeig mir {arg_mes 0}. Es bleibt dein Eigentum.' }
	local kind = Tournament.GetSubmitTypeEvaluation()
	if kind == EvaluationType.Animal_AnimalHouse and not said.excuse then -- pets are neither
		said.excuse = true
		Pell { 'The ill and the expectant are excused, with the best regards of the jury.',
			'Kranke und Trächtige sind entschuldigt, mit besten Grüßen der Jury.' }
	end
	play.Curtain()
	local openNotes = pickers[kind]
	if openNotes then play.Tip 'Anim_016' end
	if openNotes then openNotes() else UIWindow.OpenBagEvaluation() end
	wait.For(openNotes and UIWindow.IsClosedAnimalNote or UIWindow.IsClosedBag)
	return not Tournament.IsCancelSubmitEvaluation()
end

function main()
	local level = ChooseLevel()
	play.Curtain()
	if not level then return end
	Tournament.ClearSubmitEvaluation()
	local said = {}
	for slot = 0, level do
		if not HandIn(slot, said) then
			play.Portraits { FrontLeft = Pell }
			contest.Declined(Pell)
			return play.Curtain()
		end
	end
	Tournament.StartEvaluationTournament(level)
end
