-- A plain farmer's first year, played through the devices from the first logo, with a save and a load each night.
-- Where the first slot holds a game, it goes on with that. CONTRIBUTING.md says how to run it.
local player, fields, trade = require 'Player', require 'Fields', require 'Trade'
local barn, story = require 'Barn', require 'Story'

local HOUSE_DOOR = { 54, -5 }
local SEASONS, DAYS = { 'Spring', 'Summer', 'Autumn', 'Winter' }, 28
local STAMINA_A_TILE = 3 -- a day: its water, and its share of sowing and harvest

-- By season, the crop that is sown while there are days left for it, and a quick one for the last days.
local CROPS = {
	{ { 'Potato seeds', days = 6, price = 40 }, { 'Turnip seeds', days = 3, price = 20 } },
	{ { 'Melon seeds', days = 9, price = 70 }, { 'Lettuce seeds', days = 3, price = 25 } },
	{ { 'Carrot seeds', days = 6, price = 35 }, { 'Spinach seeds', days = 3, price = 20 } },
	{ { 'Parsnip seeds', days = 6, price = 35 }, { 'Spinach seeds', days = 3, price = 20 } },
}

local FESTIVAL_DAY, AT_A_FESTIVAL = 24, 630 -- the second is a flag
local FESTIVALS = { { 30, 16, hour = 10 }, { -27, 47, hour = 19 }, { -44, -3, hour = 10 }, { -59, 25, hour = 17 } }

local function Begin()
	WaitFor('NewGame', 60)
	Wait(2)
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
		if count > 0 and today.day + crop.days <= DAYS and (count == sowable or crop.days == 3) then
			return trade.Visit(trade.STORE, { { name = crop[1], count = count } })
		end
	end
end

local function ShipProduce()
	local isTooLateToSow = Clock().day > DAYS - 3
	trade.Ship(function(stack)
		local stays = story.Needs(stack) or stack.key:find '^Seed' and not isTooLateToSow
		return stays and 0 or stack.count
	end)
end

local function LookInOnFestival()
	local festival = FESTIVALS[Clock().season]
	player.WaitUntilHour(festival.hour)
	player.Walk(festival, 2)
	Expect('the festival is under way', Flag(AT_A_FESTIVAL) == 1)
end

local function Work()
	local mostTiles = Stamina() // STAMINA_A_TILE
	player.LeaveRoom()
	barn.Tend()
	fields.Harvest()
	fields.Water()
	ShipProduce()
	if Clock().day == FESTIVAL_DAY then return LookInOnFestival() end
	barn.Shop()
	BuySeed(mostTiles)
	story.GoOn()
	fields.Sow()
end

local function SleepSaveAndLoad()
	local today = Clock().day
	Expect('the house opens', player.Enter(HOUSE_DOOR))
	Expect('the bed asks', player.Open('PlayerBed', 'Save and sleep'))
	player.Go 'Save and sleep'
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

Begin()
local seasons, before = {}, Takings()
while Clock().year == 1 do
	if Flag(201) == 0 then story.GoOn() else Work() end
	local evening = Clock()
	evening.stamina, evening.tiles = Stamina(), #fields.Tiles(fields.IsGrowing)
	SleepSaveAndLoad()
	local census = Report(evening)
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
