-- States that keep the legs going count as moving; what one rests in counts as waiting, and tells that an action
-- has ended.
local kinds = {
	None = 'None', XXXXXXXXXSTOPXXXXXXXXX = 'None', Wait = 'Wait',
	RidingWait = 'Wait', Move = 'Move', BackWalk = 'Move',
	AutoWalk = 'Move', AutoRun = 'Move', AutoTurn = 'Move', ContinuityActionWalk = 'Move', BirdMove = 'Move',
	RidingMove = 'Move', RidingTournamentMove = 'Move',
}

-- Whoever only poses, rests or eats can be spoken to, petted or picked up. Who works can't.
local idle = { CattleEat = true, CattleSleep = true, ChildSit = true, ChildCry = true, SleepingChild = true }

for key, uid in pairs(ActionStateId) do
	local kind = kinds[key] or key:match '^Blend' or 'Action'
	Row(key) {
		type = kind,
		event_accept = kind == 'Wait' or kind == 'Move'
			or uid < ActionStateId.XXXXXXXXXSTOPXXXXXXXXX or idle[key] or false,
	}
end
