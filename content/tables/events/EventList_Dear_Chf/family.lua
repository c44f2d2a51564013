-- Married life, whoever the spouse is. Five mornings move the child on, each when the counter that the last one
-- started has run out; each starts the next counter, and so comes only once.
local e, sweethearts = require 'shared/Events', require 'shared/Sweethearts'
local function Flag(counter) return 1500 + ElapsedDayFlag['after_' .. counter] end

local counters = { 'wedding', 'pregnancy', 'birth', 'hihi', 'walk', 'grew' }
for i, scene in ipairs { 'News', 'Birth', 'Crawling', 'Walking', 'Grown' } do
	Row(sweethearts.FamilyScenes[i]) (e.Afterwards {
		'Family/' .. scene, can_skip = true, sets = { Flag(counters[i + 1]) },
		when = {
			e.After(EventList.MorningAnnounce),
			e.Is('ElapsedDays', ElapsedDayFlag['after_' .. counters[i]]),
			e.Off(Flag(counters[i + 1])),
		},
	})
end

-- What a spouse says at home on the days that count, at the first talk.
local CONGRATULATED = 782
for day, event in pairs(Include('LuaScript/Modules/HeartEvents').REMEMBERED) do
	local since = day == 'ChildBirthday' and ElapsedDayFlag.after_birth or ElapsedDayFlag.after_wedding
	Row(event) (e.Touch {
		'Family/SpecialDay', name = 'ACTION_TALK',
		when = { e.Is(day), e.Is('ElapsedDays', since), e.Off(CONGRATULATED) },
		sets = { CONGRATULATED },
	})
end
