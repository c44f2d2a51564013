-- The seven whom the player can marry, and the events of courting them. Their scenes are in LuaScript/Hearts.
local e, story = Include 'tables/shared/Events', Include 'tables/shared/Story'
local people = Include 'people/All'
local Sweethearts = { Offers = {} } -- Offers: event uids by the key of a pattern

-- Each has ten flags from their `hearts` on: 1 to 3 for the scenes, and these.
local ASKED_TODAY, HAS_PROPOSED, GOING_OUT, ENGAGED = 4, 5, 8, 9
Sweethearts.FlagNames = { 'first heart scene', 'second heart scene', 'third heart scene', [ASKED_TODAY] = 'has asked again today',
	[HAS_PROPOSED] = 'has proposed', [GOING_OUT] = 'goes out with the player', [ENGAGED] = 'engaged' }
Sweethearts.SPOKEN_FOR = 781 -- the player goes out with somebody
local FAMILY_HOUSE, SUNDAY = 323, 0

-- The uids before those of their heart scenes, and of their proposal.
for i, entry in ipairs {
	{'Toni', 20000, 9030}, {'Trudy', 26000, 9040}, {'Caspar', 23000, 9050}, {'Ivo', 25000, 9060},
	{'Hedda', 24000, 9070}, {'Nils', 27000, 9080}, {'Paloma', 28000, 9090},
} do
	local person, scenes, proposal = people[entry[1]], entry[2], entry[3]
	Sweethearts[i] = { person = person, scenes = scenes, proposal = proposal }
	Sweethearts[person.id] = Sweethearts[i]
	Sweethearts.Offers['Ev_Ptn_' .. person.numbered] = { scenes + 1, scenes + 2, scenes + 3, scenes + 4, proposal + 1, proposal + 2 }
end

Sweethearts.WEDDING = 9035
Sweethearts.FamilyScenes = { 20100, 20101, 20102, 20103, 20104 }

-- A present in the player's hands is given first.
local function Talk(person, when, sets, canSkip)
	table.insert(when, e.Is 'HandNoItem')
	return e.Touch { 'Hearts/' .. person.id, name = 'ACTION_TALK', ride = 2, when = when, sets = sets, can_skip = canSkip }
end

-- Caspar's scenes play in his kitchen, the others' out of doors.
local function Where(person) return e.In(person.id == 'Caspar' and PartMap.Restaurant or PartMap.Area_001) end

local function Hearts(person, count)
	return e.Is('FavorabilityGreater', person.id == 'Toni' and NpcNoteParam.Chf_M or NpcNoteParam[person.numbered], count)
end

-- Somebody who has been put off asks again, once every Sunday.
local function Again(person, hasAsked, hasAnswer)
	return Talk(person, { e.On(hasAsked), e.Off(hasAnswer, person.hearts + ASKED_TODAY), e.Is('Week', SUNDAY, -1, -1) }, { person.hearts + ASKED_TODAY })
end

-- The rows of somebody's own event list.
function Sweethearts.WriteHeartScenes(name)
	local person, uid = Sweethearts[name].person, Sweethearts[name].scenes
	for scene = 1, 3 do
		local flag = person.hearts + scene
		Row(uid + scene) (Talk(person, { Hearts(person, 2 * scene), e.Off(flag), e.On(scene > 1 and flag - 1 or story.Chapter(1)), Where(person) }, { flag }, true))
	end
	Row(uid + 4) (Again(person, person.hearts + 3, Sweethearts.SPOKEN_FOR))
end

function Sweethearts.WriteProposals()
	for _, sweetheart in ipairs(Sweethearts) do
		local person, flags = sweetheart.person, sweetheart.person.hearts
		Row(sweetheart.proposal + 1) (Talk(person,
			{ Hearts(person, 8), e.On(flags + GOING_OUT, story.Beat(7, 4), FAMILY_HOUSE), e.Off(flags + HAS_PROPOSED), Where(person) }, { flags + HAS_PROPOSED }, true))
		Row(sweetheart.proposal + 2) (Again(person, flags + HAS_PROPOSED, flags + ENGAGED))
	end
end

return Sweethearts
