-- What the courtship of all seven has in common. Each has a file in Hearts/ with three scenes and a proposal; the
-- third scene and the proposal end in a question.
local play, wait, story, chat, set, people =
	require 'Play', require 'Wait', require 'Story', require 'Chat', require 'Set', require 'Cast'
local hearts = require 'HeartEvents'
local courtship = {}

-- What each event of a courtship plays, and the question that it ends in.
local PARTS = {
	FirstScene = { scene = 1 }, SecondScene = { scene = 2 }, ThirdScene = { scene = 3, ask = 'goOut' },
	AsksAgain = { ask = 'goOut' }, Proposal = { scene = 4, ask = 'marry' }, ProposesAgain = { ask = 'marry' },
}
local LOVE, DAYS_TO_WEDDING, DAYS_SINCE_PROPOSAL = 3, 3, 1602
local WARMTH = 0.3 -- hearts

local pleased -- by what the player has answered in the running scene

-- For a scene's better answer: it brings the player a little nearer to the next one.
function courtship.Pleases() pleased = true end

-- Each scene makes room for more hearts, but not before its flag is set.
local function Warm(them, sceneFlag)
	if not pleased then return end
	story.Set(sceneFlag)
	GameInfo.AddNPCFavorability(them.person.id, WARMTH)
end

-- The name of whoever the player is married to, or else engaged to.
function courtship.Betrothed()
	for _, each in ipairs(hearts) do
		if people.Named(each.name).id == GameInfo.GetPartnerId() then return each.name end
	end
	for _, each in ipairs(hearts) do
		if story.Has(each.flags + hearts.ENGAGED) then return each.name end
	end
end

local function GoOut(them)
	story.Set(hearts[them.person.name].flags + hearts.GOING_OUT, hearts.SPOKEN_FOR)
	CharacterCS.SetNpcNoteCategory(them.person.note, LOVE)
	Child.SetLoverFlag()
end

-- The wedding takes up its whole day, so it is put off by one that has a contest or a festival. Two of those in a row are
-- rare: one is Ladle Night.
local function Engage(them)
	story.Set(hearts[them.person.name].flags + hearts.ENGAGED)
	if GameInfo.IsFestivalAhead(DAYS_TO_WEDDING) and not GameInfo.IsFestivalAhead(DAYS_TO_WEDDING + 1) then
		GameInfo.SetWeddingDay(DAYS_TO_WEDDING + 1)
		GameInfo.SetFlagOnDayFinish(DAYS_SINCE_PROPOSAL, true) -- The count begins a day later.
		play.Tell { 'The wedding will be on the Green, four mornings from now. A day earlier, everybody is busy.',
			'In vier Tagen wird auf dem Anger geheiratet, gleich am Morgen. Einen Tag früher haben alle schon was vor.' }
	else
		GameInfo.SetWeddingDay(DAYS_TO_WEDDING)
		Child.SetProposeFlag()
		play.Tell { 'The wedding will be on the Green, three mornings from now.',
			'In drei Tagen wird auf dem Anger geheiratet, gleich am Morgen.' }
	end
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
		local asked = hearts[them.person.name].flags + hearts.ASKED_TODAY
		story.Set(asked)
		GameInfo.SetFlagOnDayFinish(asked, false)
	end
	play.CloseWindow()
end

-- The part that the running event has in the courtship of that name.
local function Running(name)
	for part, event in pairs(hearts[name].events) do
		if event == EventManager.RunningEvent then return PARTS[part] end
	end
	error('event ' .. EventManager.RunningEvent .. ' belongs to no courtship of ' .. name)
end

-- Plays what the running event asks for. `own` has the four scenes in their order, and two questions, `goOut` and
-- `marry`: each with its question, the answers yes and no, and the talks `glad` and `patient` that follow them.
-- `goOut.friends` is said instead to a player who goes out with somebody else.
function courtship.Play(you, them, own)
	local part = Running(them.person.name)
	local scene, ask = own[part.scene], own[part.ask]
	local isYes
	pleased = false

	if scene then
		scene()
		if part.ask == 'goOut' and story.Has(hearts.SPOKEN_FOR) then
			chat.Say(them, ask.friends)
			ask = nil
		end
		if ask then isYes = Ask(them, ask) end
		set.Strike()
		Warm(them, hearts[them.person.name].flags + part.scene)
		if ask and isYes == nil then isYes = Ask(them, ask) end -- Nobody is skipped into a marriage.
	else
		them.Is(Target)
		chat.Greet(them, you)
		isYes = Ask(them, ask)
		play.Curtain()
	end
	if ask then Settle(them, isYes, part.ask == 'marry' and Engage or GoOut) end
end

return courtship
