-- Once a season, villagers bring something to a player whom they like. It lies with them until they are spoken to; their
-- words for it are the `gift` in their file in Talk/.
local story = require 'Story'
local presents = {}

local FRIENDS = 2 -- hearts
local BROUGHT = -30 -- from the flag that tells that they were met, to the one that holds the season of the last

-- True when the villager has handed something over.
function presents.Gives(villager)
	local person = villager.person
	local found, talks = pcall(require, 'Talk.' .. person.name)
	if not found or not talks.gift or person.id == GameInfo.GetPartnerId() then return false end
	local season = story.Season()
	if GameInfo.GetNPCFavorability(person.id) < FRIENDS or GameInfo.GetEventFlagInt(person.met + BROUGHT) == season then
		return false
	end
	GameInfo.SetEventFlag(person.met + BROUGHT, season)
	villager.Says(talks.gift)
	FieldAction.SetUp(Target)
	FieldAction.AddItemAndLog(FieldAction.GetItemIdFromTargetNpc(), FieldAction.GetItemNumFromTargetNpc())
	return true
end

return presents
