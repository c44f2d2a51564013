-- A plain farmer's first year, played through the devices from the first logo, with a save and a load each night.
-- Where the first slot holds a game, it goes on with that. CONTRIBUTING.md says how to run it.
local player, fields, trade = require 'Player', require 'Fields', require 'Trade'
local barn, story, works, people = require 'Barn', require 'Story', require 'Works', require 'People'

local HOUSE_DOOR = { 54, -5 }
local SEASONS, DAYS = { 'Spring', 'Summer', 'Autumn', 'Winter' }, 28
local STAMINA_A_TILE, MOST_TILES = 3, 170 -- a day: its water, and its share of sowing and harvest

-- By season, what is sown: the first for which there are money and days enough. The last is one that the next season bears
-- too.
local CROPS = {
	{ { 'Cabbage seeds', days = 9, price = 60 }, { 'Potato seeds', days = 6, price = 40 },
		{ 'Turnip seeds', days = 3, price = 20 }, { 'Wheat seeds', price = 15 } },
	{ { 'Watermelon seeds', days = 12, price = 90 }, { 'Melon seeds', days = 9, price = 70 },
		{ 'Lettuce seeds', days = 3, price = 25 }, { 'Wheat seeds', price = 15 } },
	{ { 'Pumpkin seeds', days = 12, price = 80 }, { 'Carrot seeds', days = 6, price = 35 }, { 'Spinach seeds', price = 20 } },
	{ { 'Red cabbage seeds', days = 12, price = 75 }, { 'Parsnip seeds', days = 6, price = 35 },
		{ 'Spinach seeds', days = 3, price = 20 } },
}

local TALKS, CHEERING_WORTH = 5, 3000 -- a day; the second in G

local STORY_IS_TOLD, CHAPTER_IS_OVER = 11, 200 -- flags; the second counts on by chapter
local FESTIVAL_DAY, AUTUMN, AT_A_FESTIVAL, LADLE_NIGHT_HAS_A_DATE = 24, 3, 630, 302 -- the last two are flags
local FESTIVALS = { { 30, 16, hour = 10 }, { -27, 47, hour = 19 }, { -44, -3, hour = 10 }, { -59, 25, hour = 17 } }

local function DayOfYear() return (Clock().season - 1) * DAYS + Clock().day end

local function Begin()
	WaitFor('NewGame', 60)
	Wait(2)
	player.Go('Language', 'English', 'CloseOptions') -- whatever the system speaks
	if CanChoose 'Continue' then
		player.Go('Continue', 'Slot1', 'Yes')
	else
		player.Go 'NewGame'
		Wait(1)
		player.Go('Female', 'Next', 'Next', 'Next', 'Next', 'OK', 'Yes')
	end
	WaitUntil('the game begins', IsBusy, 60)
	player.Listen()
end

-- With little money, the quick crop turns it over sooner.
local function BuySeed(mostTiles)
	local today = Clock()
	local free = mostTiles - #fields.Tiles(fields.IsGrowing) - fields.Seeds()
	local sowable = math.min(free, (Stamina() - 40) // 5 - fields.Seeds())
	if sowable < 6 or not trade.IsOpenToday(trade.STORE) then return end
	for _, crop in ipairs(CROPS[today.season]) do
		local count = math.min(sowable, Money() // crop.price)
		if count > 0 and today.day + (crop.days or 0) <= DAYS and (count == sowable or (crop.days or 3) <= 3) then
			return trade.Visit(trade.STORE, { { name = crop[1], count = count } })
		end
	end
end

-- A day's shipping cheers the village only up to a point, so later harvests go out a part at a time.
local function ShipProduce()
	local isTooLateToSow = Clock().day > DAYS - 3
	local left = Flag(CHAPTER_IS_OVER + 7) == 1 and Flag(STORY_IS_TOLD) == 0 and CHEERING_WORTH or math.huge
	trade.Ship(function(stack)
		local stays = story.Needs(stack) or stack.key:find '^Seed' and not isTooLateToSow
		local count = (stays or left <= 0) and 0 or math.min(stack.count, math.ceil(left / math.max(stack.price, 1)))
		left = left - count * stack.price
		return count
	end)
end

-- Ladle Night takes the place of that autumn's own festival.
local function FestivalOfToday()
	local season = Clock().season
	if Clock().day ~= FESTIVAL_DAY or season == AUTUMN and Flag(LADLE_NIGHT_HAS_A_DATE) == 1 then return end
	return FESTIVALS[season]
end

local function LookInOnFestival()
	local festival = FESTIVALS[Clock().season]
	player.WaitUntilHour(festival.hour)
	player.Walk(festival, 2)
	Within(3, IsBusy)
	player.Listen()
	Expect('the festival is under way', Flag(AT_A_FESTIVAL) == 1)
end

local unfinished -- the story's task, the evening before

local function Work()
	local mostTiles = math.min(Stamina() // STAMINA_A_TILE, MOST_TILES)
	local festival = FestivalOfToday()
	player.LeaveRoom()
	barn.Tend()
	if festival and festival.hour < 12 then LookInOnFestival() end
	if Task() == unfinished then story.GoOn() end -- It needs a shop, or more of the day.
	barn.Shop()
	works.BuildBarn()
	fields.Harvest()
	ShipProduce()
	BuySeed(mostTiles)
	people.Chat(TALKS)
	fields.Sow()
	fields.Water()
	if festival and festival.hour > 12 then return LookInOnFestival() end
	story.GoOn()
	works.GoOn()
	unfinished = Task()
end

local function SleepSaveAndLoad()
	local today = Clock().day
	Expect('the house opens', player.Enter(HOUSE_DOOR))
	Expect('the bed asks', player.Open('PlayerBed', 'Save first'))
	player.Go 'Save first'
	player.ListenFor 'Slot1'
	player.Go 'Slot1'
	if Shows 'Yes' then player.Go 'Yes' end
	Wait(3)
	while Shows 'CloseOptions' do player.Go 'CloseOptions' end
	player.Listen()
	Expect('it is the next day', Clock().day == today % DAYS + 1)

	local money, stacks = Money(), #Bag()
	player.Go('MenuButton', 'OptionTab', 'Category2', 'Slot1', 'Yes')
	WaitUntil('the saved game begins', IsBusy)
	player.Listen()
	Expect('the saved morning is the same', Clock().day == today % DAYS + 1 and Money() == money and #Bag() == stacks)
end

local function Report(evening)
	local census = Census()
	Say(('%s %2d %-9s until %2d:00, %3d stamina, %2d tiles, %d animals, %-11s %6d G, takings %6d G, %d MB, %d components'):format(
		SEASONS[evening.season], evening.day, evening.weather, evening.hour, evening.stamina, evening.tiles, #Animals(),
		Task(), Money(), Takings(), census.megabytes, census.components))
	Expect('no error is logged', census.errors == 0)
	return census
end

-- The day on which each chapter ends. From the third to the ninth, each waits for its bottle.
local CHAPTERS, LONGEST_BOTTLE, EARLIEST_ROLL, LATEST_ROLL, LEAST_TAKINGS = 10, 12, 55, 75, 292500
local ends = {} -- by the flag that tells of it

local function Note(flag, what, day)
	if ends[flag] == nil and Flag(flag) == 1 then
		ends[flag] = day
		if day then Say(('%s on day %d'):format(what, day)) end
	end
end

-- Without a day, those that have ended before.
local function NoteChapters(day)
	for chapter = 1, CHAPTERS do Note(CHAPTER_IS_OVER + chapter, ('Chapter %d ends'):format(chapter), day) end
	Note(STORY_IS_TOLD, 'The ending roll comes', day)
end

Begin()
local seasons, before, firstDay, year = {}, Takings(), DayOfYear(), Clock().year
NoteChapters(false)
while Clock().year == year do
	local day = DayOfYear()
	if Flag(201) == 0 then story.GoOn() else Work() end
	local evening = Clock()
	evening.stamina, evening.tiles = Stamina(), #fields.Tiles(fields.IsGrowing)
	SleepSaveAndLoad()
	local census = Report(evening)
	NoteChapters(day)
	if evening.day == DAYS then
		census.name, census.takings, before = SEASONS[evening.season], Takings() - before, Takings()
		seasons[#seasons + 1] = census
	end
end

for _, season in ipairs(seasons) do
	Say(('%s: takings %d G, %d MB, %d components'):format(season.name, season.takings, season.megabytes, season.components))
end
local first, last = seasons[1], seasons[#seasons]
Expect('memory stays level', last.megabytes < first.megabytes * 1.15)
Expect('the number of objects stays level', last.components < first.components * 1.05)
Expect('the year has paid enough', Takings() >= LEAST_TAKINGS)
if firstDay > 1 then return end -- The days before are not known.
local roll = ends[STORY_IS_TOLD] or 0
Expect('the ending roll comes in time', roll >= EARLIEST_ROLL and roll <= LATEST_ROLL)
for chapter = 3, CHAPTERS - 1 do
	local days = ends[CHAPTER_IS_OVER + chapter] - ends[CHAPTER_IS_OVER + chapter - 1]
	Expect(('the bottle of chapter %d is full in time'):format(chapter), days <= LONGEST_BOTTLE)
end
