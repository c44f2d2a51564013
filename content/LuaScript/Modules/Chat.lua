-- What villagers say on an ordinary day. Each has a file in Talk/, named as in Cast, which returns their talks:
--
--	return {
--		{ 'One line.', 'Eine Zeile.' },
--		{ { 'Several lines,', 'Mehrere Zeilen,', face = 'Smile' }, { 'one after another.', 'eine nach der anderen.' } },
--		{ 'Only when all of this holds.', 'Nur wenn all das gilt.', season = 'Spring', weather = 'Rainy', hearts = 4 },
--		first = { … },          -- when the player meets them
--		birthday = { … },       -- on their birthday
--		gift = { … },           -- with what they bring to a friend (Presents.lua)
--	}
--
-- A talk may ask for a season, a weather (Sunny, Rainy, Snow, BadWeather, Starbloom), at least so many hearts, a chapter that
-- has been reached (chapter) or not yet left behind (lastChapter), hours (from, till), a flag that is set, the phase of the
-- player's child (child = 'HiHi'), or to be out of doors (outdoors = true). What flirts (flirting = true) isn't said to a
-- player who goes out with somebody else. Whoever has married the player talks from Talk/Spouse/, and says the old things
-- too, except those of a courtship (courting = true).
local story = require 'Story'
local chat = {}

local SEASONS = { [0] = 'Spring', 'Summer', 'Autumn', 'Winter' }
local CELEBRATED = 30 -- from the flag that tells that they were met, to the one that they have spoken of today's birthday
-- By name: the talks that they have said since they last ran out of new ones, and the last of them.
local heard, lastTalks = {}, {}

local function Fits(talk, person)
	local hour, chapter = GameInfo.GetCurrentTime().Hour, story.Chapter()
	return (not talk.season or talk.season == SEASONS[GameInfo.GetCurrentDate().Month])
		and (not talk.weather or WeatherId[talk.weather] == GameInfo.GetCurrentWeather(0, AreaType.Default))
		and GameInfo.GetNPCFavorability(person.id) >= (talk.hearts or 0)
		and chapter >= (talk.chapter or 1) and chapter <= (talk.lastChapter or math.huge)
		and hour >= (talk.from or 0) and hour < (talk.till or 24)
		and (not talk.child or ChildPhase[talk.child] == Child.GetPhase())
		and (not talk.flag or story.Has(talk.flag))
		and not (talk.flirting and story.GoesOutWithAnother(person.name))
		and (not talk.outdoors or FastTravel.GetCurrentPartMap() == PartMapId.Area_001)
end

local function Fitting(talks, person, unwanted)
	local fitting = {}
	for _, talk in ipairs(talks) do
		if not unwanted[talk] and Fits(talk, person) then table.insert(fitting, talk) end
	end
	return fitting
end

-- One that hasn't been said lately. When all that fit have been, they come again, but not the last one at once.
local function Choose(talks, person)
	if talks.first and not story.Has(person.met) then return talks.first end
	local name = person.name
	local fitting = Fitting(talks, person, heard[name] or {})
	if #fitting == 0 then
		heard[name] = nil
		fitting = Fitting(talks, person, { [lastTalks[name] or talks] = true })
	end
	return #fitting > 0 and fitting[ObjectUtil.GetRandom(1, #fitting)] or lastTalks[name] or talks[1]
end

-- A spouse's own talks, then those that they had before.
local spouses = {}
local function SpousesTalks(name)
	if spouses[name] then return spouses[name] end
	local talks = {}
	for key, talk in pairs(require('Talk.Spouse.' .. name)) do talks[key] = talk end
	for _, talk in ipairs(require('Talk.' .. name)) do
		if not talk.courting then table.insert(talks, talk) end
	end
	spouses[name] = talks
	return talks
end

-- Whoever has no file of their own talks like a tripper off the bus.
local function TalksOf(person)
	if person.id == GameInfo.GetPartnerId() then return SpousesTalks(person.name) end
	local found, talks = pcall(require, 'Talk.' .. person.name)
	if found then return talks end
	if not talks:find('there is no module', 1, true) then error(talks, 0) end
	return require 'Talk.Tripper'
end

-- Says a talk of one line or several.
function chat.Say(role, talk)
	for _, line in ipairs(type(talk[1]) == 'table' and talk or { talk }) do role.Says(line) end
end

-- On their birthday, people whom the player has met speak of it once, before any business. True when they did.
function chat.Celebrates(role)
	local person = role.person
	local talk, hasCelebrated = TalksOf(person).birthday, person.met + CELEBRATED
	if not talk or not story.Has(person.met) or not GameInfo.IsNpcBirthday(person.id) or story.Has(hasCelebrated) then
		return false
	end
	story.Set(hasCelebrated)
	GameInfo.SetFlagOnDayFinish(hasCelebrated, false)
	chat.Say(role, talk)
	return true
end

-- Says one of the role's talks that fits the moment, and all of them before any comes again.
function chat.Chat(role)
	if chat.Celebrates(role) then return end
	local name, talk = role.person.name, Choose(TalksOf(role.person), role.person)
	heard[name] = heard[name] or {}
	heard[name][talk], lastTalks[name] = true, talk
	chat.Say(role, talk)
end

-- The two turn to each other, and the villager's portrait comes in.
function chat.Greet(role, you)
	you.Faces(role)
	CharacterCS.LookAtTarget(role.label, PlayerManager.PlayerObject)
	if CharacterCS.IsActionEnd(role.label) or CharacterCS.GetCurrentState(role.label) == ActionStateId.Move then
		role.Faces(you)
	end
	require('Play').Portraits { FrontLeft = role }
end

return chat
