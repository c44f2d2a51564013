-- The bottle of good days, for the scenes that are played when it is full. Their rows ask for Story.BottleIsFull.
local play, story, wait = require 'Play', require 'Story', require 'Wait'
local bottle = {}

local VILLAGE, LAST_LEVEL = 1, 7 -- the row of HappinessParam, and its level of the spare bottle

-- How many bottles have been corked.
function bottle.Level()
	local level = 0
	while level < LAST_LEVEL and story.Has(story.HappinessPage + level + 1) do level = level + 1 end
	return level
end

-- Shows the bottle being corked and the next one set out, and raises the village's level. It stands between two
-- lines of a scene, before the curtain. The room shows the level after the present one, so the level rises last.
function bottle.Cork()
	play.CloseWindow()
	if not wait.IsSkipping() then
		LuaManager.SetActiveSkipButton(false)
		Quest.PlayHappinessLevelUpAnim()
		wait.For(Quest.IsEndHappinessAnim)
		LuaManager.SetActiveSkipButton(true)
	end
	Quest.HappinessLvUp(VILLAGE, bottle.Level() + 1)
end

-- Gives the player the heart of stamina that a corked bottle earns, and shows it arrive. It stands after the curtain.
function bottle.GiveHeart()
	FieldAction.PowerUpPlayerHp()
	Quest.MaxHpExpansionDirection()
	wait.For(Quest.IsEndHpExpansionDirection)
end

return bottle
