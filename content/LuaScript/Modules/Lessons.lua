-- Cards that a morning shows: one at most, and each once, when the player is about to need it.
local play, story = require 'Play', require 'Story'
local lessons = {}

local SEASON, LAST_DAYS = 28, 2

local function IsSeasonEnding() return GameInfo.GetCurrentDate().Day >= SEASON - LAST_DAYS end
local function Has(flag) return function() return story.Has(flag) end end

-- Those that can't wait stand first.
local cards = {
	{ 'Crop_009', IsSeasonEnding },
	{ 'Com_004', Has(story.ChapterFlag(1)) },
	{ 'Com_004b', Has(story.ChapterFlag(1)) },
	{ 'Crop_005', Has(story.BeatFlag(2, 2)) },
	{ 'Com_019', Has(story.BeatFlag(2, 3)) },
	{ 'Crop_007', function() return GameInfo.GetItemNum(ItemId.Fertilizer_01) > 0 end },
	{ 'Home_022', Has(story.Mine) },
	{ 'Crop_010', Has(story.Orchard) },
}

function lessons.Teach()
	for _, card in ipairs(cards) do
		if not play.KnowsTip(card[1]) and card[2]() then return play.Tip(card[1]) end
	end
end

return lessons
