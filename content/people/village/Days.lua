-- Turns what a person's file says of their days into schedules. A day has at most eleven steps without a gap from 6:00
-- to 22:00: a stay at home, then a walk and a stay for each stop and for the way home. A loaded game begins a step
-- anew, which is why a walk and the stay after it are two. All of somebody's walks lie one after another on one track.
local places, ways = Include 'people/village/Places', Include 'people/village/Ways'
local days = {}

days.SPEED = 1.2 -- metres a second, which is one a minute of the game
days.MORNING, days.NIGHT = 600, 2200
local SPARE, DOORS = 1.1, 16 -- a walk gets a tenth more time than it needs, and some minutes for doors and greetings
local WEEKDAYS = { Sunday = 0, Monday = 1, Tuesday = 2, Wednesday = 3, Thursday = 4, Friday = 5, Saturday = 6 }
local RAIN, STORM = 1, 3
local AT_A_FESTIVAL = Include('festivals/All').CELEBRATING
local CONTESTS = Include 'contests/Crowds'
local FARM = 'PCRoom_Lv3' -- where a spouse lives

local function Minutes(time) return time // 100 * 60 + time % 100 end
local function Clock(minutes) return minutes // 60 * 100 + minutes % 60 end

function days.OnWeekday(name) return { type = 'Week', param0 = WEEKDAYS[name], param1 = -1, param2 = -1 } end
days.DRY = { type = 'Weather', param0 = 0, param1 = 2, param2 = 4 }
days.WET = { type = 'Weather', param0 = RAIN, param1 = STORM, param2 = -1 }
days.WINTER = { type = 'Season', param0 = 3, param1 = -1, param2 = -1 }

-- The stops with others for those whose places have such a value, and that value; nothing if there are none.
local function Instead(stops, key, Other)
	local others, found = {}, nil
	for i, stop in pairs(stops) do
		local value = type(stop) == 'table' and places[stop[2]][key]
		others[i] = value and Other(stop, value) or stop
		found = found or value or nil
	end
	return found and others, found
end

-- Somebody's kinds of days in the order in which they are tried, each with its conditions and stops. The condition
-- { contest = key } holds on the day that CalenderScheduleParam gives that contest.
local function Kinds(person)
	local kinds = {}
	local function Add(stops, homeAt, ...)
		local conditions = { person.provided }
		if person.since then table.insert(conditions, { type = 'Flag1', param0 = person.since }) end
		if stops.flag then table.insert(conditions, { type = 'Flag1', param0 = stops.flag }) end
		if stops.unless then table.insert(conditions, { type = 'Flag0', param0 = stops.unless }) end
		for _, condition in ipairs { ... } do table.insert(conditions, condition) end
		table.insert(kinds,
			{ stops = stops, home = stops.home or person.home, homeAt = homeAt or 1800, conditions = conditions })
	end
	-- Meals at the inn's tables outside depend on the day.
	local function AddWithMeals(stops, homeAt, ...)
		local indoors = Instead(stops, 'inWinter', function(stop, house) return { stop[1], house } end)
		if indoors then Add(indoors, homeAt, days.WINTER, ...) end
		local hungry, weekday = Instead(stops, 'unserved', function(stop) return { stop[1], stop[2], 'Waits' } end)
		if hungry then Add(hungry, homeAt, days.OnWeekday(weekday), ...) end
		Add(stops, homeAt, ...)
	end
	Add({ flag = AT_A_FESTIVAL }) -- which has a figure of its own for each guest
	local isSpouse = person.wedded and (person.id == 'Toni' and { type = 'MarriedChf' }
		or { type = 'Married', param0 = person.wedded.character })
	for _, contest in ipairs(CONTESTS) do
		local place = contest.people[person.id]
		if place then
			local stop = { contest.from, place.name, place.does }
			if isSpouse then Add({ home = FARM, stop }, contest.till, isSpouse, { contest = contest.calendar }) end
			Add({ stop }, contest.till, { contest = contest.calendar })
		end
	end
	for _, day in ipairs(person.otherDays or {}) do
		AddWithMeals(day, day.homeAt, not day.inAnyWeather and days.DRY or nil)
	end
	if isSpouse then
		Add({ home = FARM }, nil, isSpouse, days.WET)
		Add({ home = FARM, table.unpack(person.wedded) }, person.wedded.homeAt, isSpouse)
	end
	Add({}, nil, days.WET)
	if person.dayOff then
		Add({ { 900, person.dayOff[2], person.dayOff[3] } }, 1700, days.OnWeekday(person.dayOff[1]))
	end
	AddWithMeals(person.day, person.homeAt)
	return kinds
end

-- Adds a day's walks to the track, and gives its steps.
local function Steps(person, kind, track)
	local steps, here, since, pastime = {}, places[kind.home], days.MORNING, nil
	local function Stay(till)
		assert(since < till, ('%s has to leave at %d before having arrived, at %d'):format(person.id, till, since))
		table.insert(steps, {
			from = since, till = till, first = #track - 1, last = #track - 1,
			leaves = here.house, place = here, pastime = pastime,
		})
	end
	local function Go(time, name, does)
		if time > days.MORNING or #steps > 0 then Stay(time) end
		local place = places[name] or error('no such place: ' .. name)
		local points, metres = ways.Between(here, place)
		local walk = {
			from = time, first = #track - 1, leaves = here.house, place = place, pastime = does, isWalk = true,
		}
		table.move(points, 2, #points, #track + 1, track)
		walk.last, walk.till = #track - 1, Clock(Minutes(time) + math.ceil(metres * SPARE) + DOORS)
		table.insert(steps, walk)
		here, since, pastime = place, walk.till, does
	end

	-- The track keeps to the roads also between two homes, though nobody walks that stretch.
	local link = #track > 0 and track[#track] ~= here and ways.Between(track[#track], here) or { here, here }
	table.move(link, 2, #link, #track + 1, track)
	for _, stop in ipairs(kind.stops) do Go(table.unpack(stop)) end
	if here.house ~= kind.home then Go(kind.homeAt, kind.home) end
	Stay(days.NIGHT)
	return steps
end

-- { track = points, days = { { uid, conditions, steps } } }
local plans = {}
function days.Of(person)
	if plans[person.id] then return plans[person.id] end
	local plan = { track = {}, days = {} }
	for i, kind in ipairs(Kinds(person)) do
		plan.days[i] = {
			uid = 10000 + 100 * person.number + i, conditions = kind.conditions,
			steps = Steps(person, kind, plan.track),
		}
	end
	plans[person.id] = plan
	return plan
end

return days
