-- The seven whom the player can marry, and the events of courting them. Their scenes are in LuaScript/Hearts.
local e, story = Include 'tables/shared/Events', Include 'tables/shared/Story'
local people, hearts = Include 'people/All', Include 'LuaScript/Modules/HeartEvents'
local Sweethearts = { Offers = {}, SPOKEN_FOR = hearts.SPOKEN_FOR } -- Offers: event uids by the key of a pattern

local ASKED_TODAY, HAS_PROPOSED, GOING_OUT, ENGAGED =
	hearts.ASKED_TODAY, hearts.HAS_PROPOSED, hearts.GOING_OUT, hearts.ENGAGED
Sweethearts.FlagNames = {
	'first heart scene', 'second heart scene', 'third heart scene',
	[ASKED_TODAY] = 'has asked again today', [HAS_PROPOSED] = 'has proposed',
	[GOING_OUT] = 'goes out with the player', [ENGAGED] = 'engaged',
}
local FAMILY_HOUSE, SUNDAY = 323, 0

for i, sweetheart in ipairs(hearts) do
	local person, events = people[sweetheart.name], sweetheart.events
	Sweethearts[i] = { person = person, events = events }
	Sweethearts[person.id] = Sweethearts[i]
	Sweethearts.Offers['Ev_Ptn_' .. person.numbered] = {
		events.FirstScene, events.SecondScene, events.ThirdScene,
		events.AsksAgain, events.Proposal, events.ProposesAgain,
	}
end

Sweethearts.WEDDING = 9035
Sweethearts.FamilyScenes = { 20100, 20101, 20102, 20103, 20104 }

-- A present in the player's hands is given first.
local function Talk(person, when, sets, canSkip)
	table.insert(when, e.Is 'HandNoItem')
	return e.Touch {
		'Hearts/' .. person.id, name = 'ACTION_TALK', ride = 2, when = when, sets = sets, can_skip = canSkip,
	}
end

-- Caspar's scenes play in his kitchen, the others' out of doors.
local function Where(person) return e.In(person.id == 'Caspar' and PartMap.Restaurant or PartMap.Area_001) end

local function Hearts(person, count)
	return e.Is('FavorabilityGreater',
		person.id == 'Toni' and NpcNoteParam.Chf_M or NpcNoteParam[person.numbered], count)
end

-- The flag that a scene waits for. What Caspar shows first comes out of the oven that the inn gets in its own chapter.
local function Before(person, scene)
	if scene > 1 then return person.hearts + scene - 1 end
	if person.id == 'Caspar' then return story.Beat(4, 3) end
	return story.Chapter(1)
end

-- Somebody who has been put off asks again, once every Sunday.
local function Again(person, hasAsked, hasAnswer)
	return Talk(person, {
		e.On(hasAsked), e.Off(hasAnswer, person.hearts + ASKED_TODAY), e.Is('Week', SUNDAY, -1, -1),
	}, { person.hearts + ASKED_TODAY })
end

-- The rows of somebody's own event list.
function Sweethearts.WriteHeartScenes(name)
	local person, events = Sweethearts[name].person, Sweethearts[name].events
	for scene, event in ipairs { events.FirstScene, events.SecondScene, events.ThirdScene } do
		local flag = person.hearts + scene
		Row(event) (Talk(person, {
			Hearts(person, 2 * scene), e.Off(flag), e.On(Before(person, scene)), Where(person),
		}, { flag }, true))
	end
	Row(events.AsksAgain) (Again(person, person.hearts + 3, Sweethearts.SPOKEN_FOR))
end

function Sweethearts.WriteProposals()
	for _, sweetheart in ipairs(Sweethearts) do
		local person, flags = sweetheart.person, sweetheart.person.hearts
		Row(sweetheart.events.Proposal) (Talk(person, {
			Hearts(person, 8),
			e.On(flags + GOING_OUT, story.Beat(7, 4), FAMILY_HOUSE),
			e.Off(flags + HAS_PROPOSED),
			Where(person),
		}, { flags + HAS_PROPOSED }, true))
		Row(sweetheart.events.ProposesAgain) (Again(person, flags + HAS_PROPOSED, flags + ENGAGED))
	end
end

return Sweethearts
