-- Everybody in Dellby. A person's file gives:
--
--   key        the stem of their rows: Ygo stands for Ygo_01_01, the note Ygo_01 and the schedule Ygo
--   name       as they are called, in English and German if that differs
--   about      their page in the notes
--   aboutLater the same, from when a flag of the story is set
--   born       season from 0, and day from 1
--   likes      three goods by their English names, the favourite first
--   thanks, delight, twice    their answers to a present, to a favourite (two lines), and to a second on one day
--   brings     what they give to a friend once a season, and how many; the words are `gift` in LuaScript/Modules/Talk
--   balloons   what they say to themselves: three lines for any day, then those for their day off, a wet day off (when they
--              stay in and sell), a closed shop, a weather, a chapter of the story (11 is the time after it) or a season,
--              of which the first that holds is heard
--   stands     x and z of somebody who has no face on the map: a task that leads to them is marked there
--   home       their house; `day` lists where they go, each stop { hour at which they set out, place, pastime }
--   homeAt     when they set out for home; 18:00 unless given
--   wedded     their day once they are married and live at the farm: their row of CharacterParam, homeAt, stops…
--   opens      { from, till }, the hours at which they sell at home
--   dayOff     { weekday, place, pastime }
--   otherDays  tried first, each { flag, unless, inAnyWeather, homeAt, stops… };
--              `since` is a flag before which they aren't in the village
local people = {}

for number, file in ipairs {
	'Toni', 'Caspar', 'Hedda', 'Ivo', 'Trudy', 'Nils', 'Paloma', 'Pell', 'Midge', 'Osbert', 'Maud', 'Gregor', 'Dorrit',
	'Ulf', 'Felix', 'Rosalba', 'Bruna', 'Eskil', 'Winnie', 'Kofi', 'Otto', 'Eventide', 'Tick', 'Cross', 'Blot',
} do
	local person = Include('people/' .. file)
	person.id, person.number = file, number
	person.numbered = person.key:match '^Unq' and person.key or person.key .. '_01'
	person.character = person.character or person.numbered .. '_01'
	people[number], people[file], people[person.key] = person, person, person
end

-- Those who could marry have `hearts`, the flag before those of their three heart scenes.
for _, sweetheart in ipairs(Include 'LuaScript/Modules/HeartEvents') do
	people[sweetheart.name].hearts = sweetheart.flags
end

-- The player's child lives by other rules, but has a page like everybody.
people.Child = Include 'people/Child'

-- Those who keep a schedule.
people.Scheduled = { people.Child }
for _, person in ipairs(people) do
	if person.home then table.insert(people.Scheduled, person) end
end

-- What somebody carries for a friend, for the object that their figure stands below.
function people.Carried(person)
	return person.brings and ItemParamNominator { item = person.brings[1], count = person.brings[2] } or {}
end

-- The label of one of somebody's texts.
function people.Label(person, what) return what .. '_' .. person.id end

return people
