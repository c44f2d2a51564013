-- Which action states each kind of character knows, and what follows each of them. ActionStateRegister and
-- ActionStateTransition are made from this, and CharacterParam takes its ranges from it.
--
-- A state is its key, or a list of its key and its ways on: { next state, conditions… }, tried in order. A bare key
-- goes back to Wait when it has finished.
local finished = { 'Wait', 'FinishedAction' }
local collapse = { 'BreakDown', 'HP0' }
-- An event that is under way is played to its end first; the night's own would otherwise set off another collapse.
local collapseWhenFree = { 'BreakDown', 'HP0', 'NotInEvent' }
local seated = { 'RidingWait', 'FinishedAction' }
local function Habit(state) return { state, { 'Move', 'ExistMoveVec' }, finished } end -- An animal leaves it at once.
local emptied = { 'BlendEmpty', 'FinishedAction' }

local function Join(...)
	local all = {}
	for _, list in ipairs { ... } do table.move(list, 1, #list, #all + 1, all) end
	return all
end

local scripted = { 'AutoWalk', 'AutoRun', 'AutoTurn' }
local walking = Join({ { 'Wait', { 'Move', 'ExistMoveVec' } }, 'Move' }, scripted)

-- What the player and the villagers can all be asked to do.
local acting = {
	'TalkA', 'TalkB', 'TalkC', 'TalkD', 'Guts', 'GutsW', 'Nod', 'Denial',
	'Doubt', 'Think', 'Shy', 'Sad', 'Clap', 'Cheer', 'CheerW', 'Idol', 'IdolW',
	'Music', 'Letter', 'Book', 'Dowsing', 'SitSofa', 'SitChair', 'SitEat',
	'SitEatWait', 'SitTalk', 'KeepItem', 'GiveItem', 'GiveItemBag',
	'ReceiveItem', 'Pad', 'Touch', 'Commit', 'Triumph', { 'Newspaper' },
	'Surprise', 'NodOne', 'Happy', 'Problem', 'Win', 'Gara', 'Bell', 'ComeHere',
	'OpenSingleDoor', 'OpenDoubleDoor', 'OpenSingleDoorExit', 'OpenDoubleDoorExit', { 'Sleep' }, 'WakeUp',
	'FishingWait', 'FishingDrama',
}

local kinds = {
	{ 'Player', Join({
		{
			'Wait', collapseWhenFree,
			{ 'ContinuityActionWalk', 'ExistMoveVec', 'CanCAWalk' },
			{ 'Move', 'ExistMoveVec', 'NotInFastTravel' },
		},
		{ 'Move', collapseWhenFree, finished, { 'ContinuityActionWalk', 'CanCAWalk' } },
		{ 'ContinuityActionWalk', collapse, finished },
		'GetItem', 'Plow', 'Plant', 'Watering', 'Fertilize', 'WaterCharge',
		'CrushStone', 'HitGround', 'CutTree', 'GetFruit', 'Clean',
		{ 'AreaPlow', collapse, finished },
		{ 'AreaWatering', collapse, finished },
		{ 'Weed', collapse, finished },
		{ 'Fishing', collapse, finished },
		'SetUpItem', 'UnSetUpItem', 'ShowItem', 'Dizzy', 'PitDownStand', { 'BreakDown' },
		'StrokeAnimal', 'Brushing', 'Milk', 'Shear', 'HugSt', 'HugEd',
		'HugEdFloor', 'GiveMilk', 'Whistle', 'UnRide', { 'Ride', seated },
		{ 'RidingWait', collapseWhenFree, { 'RidingMove', 'ExistMoveVec', 'NotInFastTravel' } },
		{ 'RidingMove', collapseWhenFree, seated },
		{ 'RidingTournamentMove', seated },
	}, scripted, acting) },
	{ 'PlayerArms', {
		{ 'BlendEmpty' },
		{ 'BlendWait', { 'BlendWalk', 'ExistMoveVec' } },
		{ 'BlendWalk', { 'BlendWait', 'FinishedAction' } },
		{ 'BlendGetItem', emptied },
		{ 'BlendKeepItem', emptied },
		{ 'BlendCarryChild', emptied },
	} },
	{ 'Person', Join(walking, acting, {
		{ 'Sleeping' }, 'BackWalk', 'AnaTriumph', 'MrkTriumph', 'HrtTriumph', 'YgoTriumph',
		'AnaSitEat', 'MrkSitEat', 'BrdSitEat', 'DcjButton', 'DcjPose', 'DcjWork',
		'CklDance', 'CklItem', 'CklWarp', 'CklPray', 'GodWarpEnter', 'GodWarpExit',
		'SgdWarpEnter', 'SgdWarpExit', 'CklWarpEnter', 'CklWarpExit',
		{ 'Ride', seated }, { 'RidingWait' }, { 'RidingTournamentMove', seated }, 'UnRide',
	}) },
	{
		'Baby',
		Join(walking, {
			'Happy', 'Clap', 'ChildGetMilk', { 'ChildFall' }, { 'ChildSit' },
			{ 'ChildHugged' }, { 'ChildCry' }, { 'SleepingChild' },
		}),
	},
	{
		'Animal',
		Join(walking, {
			'Stroked', Habit 'NodOne', Habit 'Idol', 'CattleEat', { 'CattleSleep' },
			{ 'AnimalCarriedSt' }, { 'AnimalCarriedLp' }, { 'AnimalCarriedEd' },
		}),
	},
	{ 'Bird', Join({ { 'Wait', { 'BirdMove', 'ExistMoveVec' } }, 'BirdMove' }, scripted) },
	{ 'Fish', walking },
}

-- rows: by number, { state, its ways on }. first, last: the range of each kind.
local Actions = { rows = {}, first = {}, last = {} }
local waitOneFrame = 192 -- the row that every layer adds by its number
local row = 1
for _, kind in ipairs(kinds) do
	local name, states = kind[1], kind[2]
	if row <= waitOneFrame and row + #states > waitOneFrame then row = waitOneFrame + 1 end
	Actions.first[name], Actions.last[name] = row, row + #states - 1
	for _, state in ipairs(states) do
		Actions.rows[row] = type(state) == 'string' and { state, finished } or state
		row = row + 1
	end
end
Actions.rows[waitOneFrame] = { 'WaitOneFrame' }
Actions.count = math.max(row - 1, waitOneFrame)

-- The ways on, each once, and the number of each.
Actions.transitions, Actions.numberOf = {}, {}
for number = 1, Actions.count do
	for i = 2, #(Actions.rows[number] or {}) do
		local way = Actions.rows[number][i]
		if not Actions.numberOf[way] then
			Actions.transitions[#Actions.transitions + 1] = way
			Actions.numberOf[way] = #Actions.transitions
		end
	end
end

return Actions
