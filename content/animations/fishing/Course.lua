-- The course of an outing, which the figure, the rod and the float all follow: the state that each trigger leads to.
local Course = {}

Course.ways = {
	{ 'Start', Loop = 'Select', Exe = 'Cast' },
	{ 'Select', Out = 'Cast' },
	{ 'Cast', Loop = 'Wait' },
	{ 'Wait', Loop = 'Fight', Out = 'Fight', Fs_Failure = 'Failure' },
	{ 'Fight', Fs_Success = 'Land', Exe = 'Land', Fs_Failure = 'Failure' },
	{ 'Land', Loop = 'Show' },
	{ 'Show', Out = 'Stow' },
	{ 'Stow', Loop = 'Select' },
	{ 'Failure', Loop = 'Select', Exe = 'Out' },
	{ 'Out' },
}
Course.triggers = { 'Loop', 'Exe', 'Out', 'Fs_Failure', 'Fs_Success' }

-- Where the float and a fish are at the far end of a cast or a landing, seen from the player. The game knows these too.
Course.far, Course.fishFar = {0.013575, -0.78728, 4.0083}, {0.0051575, -0.81568, 4.0237}

-- The graph of a prop, from its clip for each state. `more` has states that stand in place of one,
-- and `names` the first of them.
function Course.Graph(clips, fade, names, more)
	local function Name(state) return names and names[state] or state end
	local layer = {}
	local function Made(ways)
		local state = { clip = clips[ways[1]] }
		for _, trigger in ipairs(Course.triggers) do
			if ways[trigger] then state[#state + 1] = To (Name(ways[trigger])) { when = trigger, fade = fade } end
		end
		return State (ways[1]) (state)
	end
	for _, ways in ipairs(Course.ways) do
		for _, state in ipairs(more and more[ways[1]] or { Made(ways) }) do layer[#layer + 1] = state end
	end
	layer[#layer + 1] = Any {
		To 'Out' { when = 'FishingCancel', fade = fade },
		To 'Wait' { when = 'FishingWait', fade = fade },
	}
	Triggers { 'FishingCancel', 'FishingWait', table.unpack(Course.triggers) }
	Numbers { Fs_HitBlend = 0, Fs_PullUp = 0 }
	Layer 'Body' (layer)
end

return Course
