-- What the courtship of all seven has in common. Each has a file in Hearts/ with three scenes and a proposal; the
-- third scene and the proposal end in a question.
local play, wait, story, chat, set, people =
	require 'Play', require 'Wait', require 'Story', require 'Chat', require 'Set', require 'Cast'
local courtship = {}

-- As tables/shared/Sweethearts has them: everybody's flags count from their own first one.
local FIRST_FLAGS = { Toni = 700, Trudy = 710, Caspar = 720, Ivo = 730, Hedda = 740, Nils = 750, Paloma = 760 }
local ASKED_TODAY, GOING_OUT, ENGAGED, SPOKEN_FOR = 4, 8, 9, 781
local LOVE, DAYS_TO_WEDDING = 3, 3

-- The name of whoever the player is married to, or else engaged to.
function courtship.Betrothed()
	for name in pairs(FIRST_FLAGS) do
		if people.Named(name).id == GameInfo.GetPartnerId() then return name end
	end
	for name, flags in pairs(FIRST_FLAGS) do
		if story.Has(flags + ENGAGED) then return name end
	end
end

local function GoOut(them)
	story.Set(FIRST_FLAGS[them.person.name] + GOING_OUT, SPOKEN_FOR)
	CharacterCS.SetNpcNoteCategory(them.person.note, LOVE)
	Child.SetLoverFlag()
end

local function Engage(them)
	story.Set(FIRST_FLAGS[them.person.name] + ENGAGED)
	GameInfo.SetWeddingDay(DAYS_TO_WEDDING)
	Child.SetProposeFlag()
	play.Tell { 'The wedding will be on the Green, three mornings from now.',
		'In drei Tagen wird auf dem Anger geheiratet, gleich am Morgen.' }
end

-- True for yes. A skip answers nothing.
local function Ask(them, ask)
	local answer = them.Asks(ask.question, ask.yes, ask.no)
	if wait.IsSkipping() then return nil end
	if answer == 1 then
		them.Feels 'HEART'
		chat.Say(them, ask.glad)
	else
		chat.Say(them, ask.patient)
	end
	return answer == 1
end

-- Whoever is put off asks again on another day.
local function Settle(them, isYes, Accept)
	if isYes then
		Accept(them)
	else
		local asked = FIRST_FLAGS[them.person.name] + ASKED_TODAY
		story.Set(asked)
		GameInfo.SetFlagOnDayFinish(asked, false)
	end
	play.CloseWindow()
end

-- Plays what the running event asks for. `part` has the four scenes in their order, and two questions, `goOut` and
-- `marry`: each with its question, the answers yes and no, and the talks `glad` and `patient` that follow them.
-- `goOut.friends` is said instead to a player who goes out with somebody else.
function courtship.Play(you, them, part)
	local isProposal, number = EventManager.RunningEvent < 10000, EventManager.RunningEvent % 10
	local scene = isProposal and number == 1 and part[4] or not isProposal and number <= 3 and part[number]
	local ask = isProposal and part.marry or number >= 3 and part.goOut
	local isYes

	if scene then
		scene()
		if ask == part.goOut and story.Has(SPOKEN_FOR) then
			chat.Say(them, ask.friends)
			ask = nil
		end
		if ask then isYes = Ask(them, ask) end
		set.Strike()
		if ask and isYes == nil then isYes = Ask(them, ask) end -- Nobody is skipped into a marriage.
	else
		them.Is(Target)
		chat.Greet(them, you)
		isYes = Ask(them, ask)
		play.Curtain()
	end
	if ask then Settle(them, isYes, isProposal and Engage or GoOut) end
end

return courtship
