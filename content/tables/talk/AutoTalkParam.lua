-- Everybody's balloons: the first row of ten for any day, the others for when their line holds. That line takes the place
-- of one of the ordinary ones. On a shopkeeper's day off it takes that of two, until they are back at the counter. There
-- they say nothing else while the shop is closed, or open on a day off because it rains, and that as soon as somebody
-- comes in.
local people, days, events = Include 'people/All', Include 'people/village/Days', Include 'tables/shared/Events'

local SEASONS = { Spring = 0, Summer = 1, Autumn = 2, Winter = 3 }
local RAIN, STORM = 1, 3
local NEARBY, IN_THE_ROOM = 2.8, 5 -- metres
local BEFORE_CHAPTERS, LAST_CHAPTER = 200, 10 -- flag 202 says that the second chapter is over

local function Conditions(person, balloon)
	local conditions = balloon.dayOff and { days.OnWeekday(person.dayOff[1]), events.In(PartMap.Area_001) }
		or balloon.wetDayOff and { days.OnWeekday(person.dayOff[1]), events.In(PartMap[person.home]), days.WET }
		or balloon.closed and { events.In(PartMap[person.home]), events.OutsideHours(table.unpack(person.opens)) } or {}
	local function Add(type, param0, param1)
		table.insert(conditions, { type = type, param0 = param0, param1 = param1 or -1, param2 = -1 })
	end
	if balloon.weather == 'Rainy' then Add('Weather', RAIN, STORM) end
	if balloon.season then Add('Season', SEASONS[balloon.season]) end
	if balloon.chapter then
		Add('Flag1', BEFORE_CHAPTERS + balloon.chapter - 1)
		if balloon.chapter <= LAST_CHAPTER then Add('Flag0', BEFORE_CHAPTERS + balloon.chapter) end
	end
	return conditions
end

Row 'None' {}
for _, person in ipairs(people) do
	local function Label(i) return people.Label(person, 'BALLOON' .. i) end
	local function Balloon(row, lines, conditions, distance)
		Row(10 * person.number + row) {
			auto_talk_type = 'AlwaysRandom', disp_distance = distance, mes_id = lines, offset_y = 0.3,
			condition = conditions,
		}
	end
	Balloon(0, { Label(1), Label(2), Label(3) }, nil, NEARBY)
	for i = 4, #person.balloons do
		local balloon = person.balloons[i]
		local isForCustomers = balloon.closed or balloon.wetDayOff
		local lines = isForCustomers and { Label(i) } or { Label(i), Label(balloon.dayOff and i or 1), Label(2) }
		Balloon(i - 3, lines, Conditions(person, balloon), isForCustomers and IN_THE_ROOM or NEARBY)
	end
end
