-- Gathers the actions of a figure and makes the layers of its graph from them.
--
--	Actions.Add('Plow', { 'plow_in', Exe = 'plow_exe', Out = 'plow_out' })
--
-- The trigger 'Plow' begins the first clip from anywhere, and each of the other triggers leads to its own. A clip
-- that isn't a loop holds its end until the game asks for the next. 'Finish' and 'Cancel' end the action at any time,
-- unless it has a clip of that name.
-- Besides its clips an action may have: `fade` (seconds into it), `also` (more triggers that begin it), `ends` (more
-- triggers that end it), and `shuffles = true` if it stays while 'Move' is set.
local Actions = {}

local body, arms, courses = {}, {}, {}
local options = { fade = true, also = true, ends = true, shuffles = true }

function Actions.Add(trigger, action) body[#body + 1] = { trigger, action } end
-- An action in which a trigger's meaning depends on where it is: its states by name, each with its clip first and then
-- { trigger = next state }, and the triggers that lead to one of them from anywhere.
function Actions.AddCourse(states, entries) courses[#courses + 1] = { states = states, entries = entries } end

-- An action of the upper body alone, while the legs go on. 'BlendEmpty' ends it.
function Actions.AddAbove(trigger, action) arms[#arms + 1] = { trigger, action } end

-- A clip from a list of times and poses, which lasts until the last of them. 'hit' before a pose stops dead there.
-- Its other items are calls, and its fields are those of any clip.
function Actions.Clip(name, list)
	local clip, time, isHit = { late = { Head = 0.04 } }, nil, false
	for field, value in pairs(list) do
		if type(field) == 'string' then clip[field] = value end
	end
	for _, item in ipairs(list) do
		if type(item) == 'number' then
			time = item
		elseif item == 'hit' then
			isHit = true
		elseif getmetatable(item) then
			clip[#clip + 1] = item
		else
			clip[#clip + 1] = isHit and At(time) 'hit' (item) or At(time) (item)
			clip.holds, isHit = clip.holds or Actions.holdsOf[item], false
		end
	end
	clip.length = clip.length or time
	Clip (name) (clip)
	return name
end

-- What the hands of a pose are measured from, where that isn't the figure itself.
Actions.holdsOf = {}

-- A loop through poses at an even pace.
function Actions.Loop(name, length, ...)
	local list, count = { length = length, loop = true }, select('#', ...)
	for i, pose in ipairs { ... } do
		list[2 * i - 1], list[2 * i] = length * (i - 1) / count, pose
	end
	return Actions.Clip(name, list)
end

local function Sorted(set)
	local names = {}
	for name in pairs(set) do
		if type(name) == 'string' and not options[name] then names[#names + 1] = name end
	end
	table.sort(names)
	return names
end

-- A clip's name stays as it is, and { by = 'Number', {0, clip}, {1, clip} } becomes a Blend.
local function Blended(clip)
	if type(clip) == 'string' then return clip end
	local entries = {}
	for i, entry in ipairs(clip) do entries[i] = { entry[1], Blended(entry[2]) } end
	return Blend (clip.by) (entries)
end

-- Adds the states of actions to a layer, and the ways into them to its Any.
local function AddStates(layer, any, actions, triggers, WaysOut)
	for _, entry in ipairs(actions) do
		local name, action = entry[1], entry[2]
		for _, trigger in ipairs { name, table.unpack(action.also or {}) } do
			triggers[trigger] = true
			any[#any + 1] = To (name) { when = trigger, fade = action.fade or 0.14 }
		end
		local steps = Sorted(action)
		for i = 0, #steps do
			local state = WaysOut(action)
			state.clip = Blended(action[steps[i] or 1])
			for _, step in ipairs(steps) do
				triggers[step] = true
				state[#state + 1] = To (name .. step) { when = step, fade = 0.07 }
			end
			layer[#layer + 1] = State (name .. (steps[i] or '')) (state)
		end
	end
	layer[#layer + 1] = Any (any)
end

local function AddCourses(layer, any, triggers, WaysOut)
	for _, course in ipairs(courses) do
		for _, trigger in ipairs(Sorted(course.entries)) do
			triggers[trigger], any[#any + 1] = true, To (course.entries[trigger]) { when = trigger, fade = 0.14 }
		end
		for _, name in ipairs(Sorted(course.states)) do
			local ways, state = course.states[name], WaysOut {}
			state.clip = Blended(ways[1])
			for _, trigger in ipairs(Sorted(ways)) do
				triggers[trigger], state[#state + 1] = true, To (ways[trigger]) { when = trigger, fade = 0.1 }
			end
			layer[#layer + 1] = State (name) (state)
		end
	end
end

-- Makes the graph, with the clips or blends of standing (`wait`) and of going (`move`). `above` names the parts of the
-- second layer where that isn't the spine, and `aboveEnds` the triggers that end its actions.
function Actions.Layers(clips)
	local triggers = { Wait = true, Finish = true, Cancel = true }
	local whole = {
		State 'Wait' { clip = clips.wait, To 'Move' { when = 'Move', fade = 0.1 } },
		State 'Move' { clip = clips.move, strides = true, To 'Wait' { when = 'not Move', fade = 0.16 } },
	}
	local any = { To 'Wait' { when = 'Wait', fade = 0.2 } }
	local function WaysOut(action)
		local ways = { not action.shuffles and To 'Move' { when = 'Move', fade = 0.15 } or nil }
		for _, trigger in ipairs { 'Finish', 'Cancel', table.unpack(action.ends or {}) } do
			triggers[trigger] = true
			if not action[trigger] then
				ways[#ways + 1] = To 'Wait' { when = trigger, fade = math.max(0.22, action.fade or 0) }
			end
		end
		return ways
	end
	AddCourses(whole, any, triggers, WaysOut)
	AddStates(whole, any, body, triggers, WaysOut)
	Layer 'Body' (whole)

	local upper = { parts = clips.above or { 'Spine' }, State 'Empty' {} }
	local toEmpty = {}
	for i, trigger in ipairs(clips.aboveEnds or { 'BlendEmpty', 'EndWalkBlend' }) do
		triggers[trigger], toEmpty[i] = true, To 'Empty' { when = trigger, fade = 0.18 }
	end
	AddStates(upper, toEmpty, arms, triggers, function() return {} end)
	Layer 'UpperBody' (upper)

	Triggers (Sorted(triggers))
	Switches { Move = false, BlendWalk = false }
	-- BlendTime is 0 for walking, 1 for running and 2 for dashing.
	Numbers {
		BlendTime = 0, BadWeather = 0, HotCold = 0, Direction = 1, PickUpType = 0, HugType = 0, RideType = -1,
		LeftFootWeight = 0, RightFootWeight = 0, Fs_HitBlend = 0, Fs_PullUp = 0,
	}
end

return Actions
