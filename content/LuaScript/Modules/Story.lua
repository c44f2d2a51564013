-- The story's flags, as content/tables/EventFlag names them.
local story = {
	ClockHeld = 12, WorkIsFree = 13, TaskGrassStaysCut = 70,
	HappinessPage = 310, House = 321, Barn = 324, FirstFields = 331,
	FastTravel = 351, Board = 352, Glasshouse = 355, RopeBridge = 359,
}

local CHAPTERS = 10

function story.BeatFlag(chapter, beat) return 200 + 10 * chapter + beat end
function story.ChapterFlag(chapter) return 200 + chapter end

function story.Has(flag) return GameInfo.GetEventFlag(flag) end

function story.Set(...)
	for _, flag in ipairs { ... } do GameInfo.SetEventFlag(flag, true) end
end

-- The one that is being played; after the last, 11.
function story.Chapter()
	for chapter = CHAPTERS, 1, -1 do
		if story.Has(story.ChapterFlag(chapter)) then return chapter + 1 end
	end
	return 1
end

return story
