-- The story's flags, as content/tables/events/EventFlag.lua names them.
local hearts = require 'HeartEvents'
local story = {
	ClockHeld = 12, WorkIsFree = 13, TaskGrassStaysCut = 70,
	HappinessPage = 310, House = 321, Barn = 324, FeedMachine = 61,
	FirstFields = 331, SecondFields = 332, ThirdFields = 333, FourthFields = 334, FifthFields = 335,
	Mine = 341, SecondMine = 342, ThirdMine = 343, FourthMine = 344,
	FastTravel = 351, Board = 352, HonestyBox = 353, HotSpring = 354, Glasshouse = 355, Orchard = 356, Pinewood = 357,
	Compost = 358, RopeBridge = 359, Newspaper = 360,
	FishingContest = 1991, Judging = 1992, Race = 1993,
	PaddockStaysMown = 541, LaneStaysMown = 542,
	LeftOutside = 80, MeadowsNamed = 1502, FirstAskedAboutStars = 411, LastAskedAboutStars = 425,
	Waterings = 133, Sown = 401, SeedReplaced = 402, DeedReadOut = 405, NewMorning = 409,
	Inviting = 469, DaysToLadleNight = 1076, LadleNight = 375, IsTold = 11, PlainEnding = 370,
}

local CHAPTERS = 10

function story.BeatFlag(chapter, beat) return 200 + 10 * chapter + beat end
function story.ChapterFlag(chapter) return 200 + chapter end

function story.Has(flag) return GameInfo.GetEventFlag(flag) end

function story.Set(...)
	for _, flag in ipairs { ... } do GameInfo.SetEventFlag(flag, true) end
end

-- Sets flags that change what stands in the village, and makes the change. Best done in the dark.
function story.Open(...)
	story.Set(...)
	FieldAction.RefreshPlacementCondition()
end

function story.Clear(...)
	for _, flag in ipairs { ... } do GameInfo.SetEventFlag(flag, false) end
end

-- Goes on being true once they are married.
function story.GoesOutWith(name) return story.Has(hearts[name].flags + hearts.GOING_OUT) end
function story.GoesOutWithAnother(name) return story.Has(hearts.SPOKEN_FOR) and not story.GoesOutWith(name) end

-- The plainest turnip that the player carries, if any.
function story.TurnipInBag()
	for grade = 1, 4 do
		local turnip = ItemId[('CropLv%d_Tnp_01'):format(grade)]
		if GameInfo.GetItemNum(turnip, false) > 0 then return turnip end
	end
end

-- The one that is being played; after the last, 11.
function story.Chapter()
	for chapter = CHAPTERS, 1, -1 do
		if story.Has(story.ChapterFlag(chapter)) then return chapter + 1 end
	end
	return 1
end

-- The season that it is, counted from 1 through all years: for what happens once in each.
function story.Season() return (GameInfo.GetCurrentYear() - 1) * 4 + GameInfo.GetCurrentDate().Month + 1 end

return story
