-- A villager out of doors: for each of their days, what they do at the end of each step.
local _, key = ...
local person = Include('people/All')[key or 'Chf']
local days, pastimes = Include 'people/village/Days', Include 'people/village/Pastimes'

local function Branch(step)
	if step.place.house then return EnterHouseNode { house = step.place.house } end
	return pastimes[step.pastime](step.place)
end

local choice = { scheduleIds = {} }
for i, day in ipairs(days.Of(person).days) do
	local branches = {}
	for port, step in ipairs(day.steps) do branches[port] = Branch(step) end
	choice.scheduleIds[i], choice[i] = day.uid, ScheduleSelectorNode(branches)
end

BehaviorTreeAsset { nearRange = 1.2, root = ScheduleIdSelectorNode(choice) }
