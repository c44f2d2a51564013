-- What people do at a place, as branches of a behaviour tree. A branch that ends begins again.
local pastimes = {}

local function Rest(seconds) return WaitNode { time = seconds, variant = 40 } end
local function Does(state) return ChangeStateNode { state = state } end

-- Looks the way that the place faces. Indoors there is no place, and people stay as their gate has turned them.
local function Face(place)
	if not place then return LogNode {} end
	local yaw = math.rad(place[3])
	return TurnToNode { position = { place[1] + 20 * math.sin(yaw), 0, place[2] + 20 * math.cos(yaw) } }
end

-- Stands about, and now and then does one of these.
local function Gestures(...)
	local states = { ... }
	return function(place)
		local choice = { weights = {} }
		for i, state in ipairs(states) do choice[i], choice.weights[i] = Does(state), 1 end
		return SequencerNode { Face(place), Rest(6), RandomSelectorNode(choice) }
	end
end

local function Loop(state, seconds)
	return function(place)
		return SequencerNode {
			Face(place), ChangeLoopStateNode { state = state, loopTime = seconds, loopNum = 1 }, Rest(3),
		}
	end
end

pastimes.Stands = Gestures('Think', 'NodOne')
pastimes.Chats = Gestures('TalkA', 'TalkB', 'Nod', 'Happy')
pastimes.Declaims = Gestures('TalkC', 'TalkD', 'Guts')
pastimes.Appraises = Gestures('Think', 'Doubt', 'NodOne', 'Denial')
pastimes.Reads = Loop('Book', 14)
pastimes.SortsLetters = Loop('Letter', 10)
pastimes.Fishes = Loop('FishingDrama', 40)

-- Goes from one thing to the next within a few steps, and looks at each.
function pastimes.Potters()
	return ForceSequencerNode { RandomMoveNode { radius = 2.2 }, Rest(3), Does 'Think', Rest(2) }
end

function pastimes.Romps()
	return ForceSequencerNode { RandomMoveNode { radius = 3.5, run = true }, Rest(1.5),
		RandomSelectorNode { weights = { 1, 1, 2 }, Does 'Happy', Does 'Doubt', Rest(1) } }
end

-- On the seat that belongs to the place, or else where they are.
local function Seated(state)
	return function(place) return ChangeLoopStateNode { state = state, target = place and place.name .. 'Seat' or '' } end
end

pastimes.Sits = Seated 'SitChair'
pastimes.Waits = Seated 'SitEatWait'
pastimes.Gossips = Seated 'SitTalk'
pastimes.ReadsNews = Seated 'Newspaper'
pastimes.Eats = Seated 'SitEat'
pastimes.BoltsFood = Seated 'AnaSitEat'
pastimes.LeansOverFood = Seated 'BrdSitEat'

return pastimes
