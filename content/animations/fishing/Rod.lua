-- The rod bends: back in the swing, deep under a running fish, and it nods while the fish is reeled in.
local Course = Include 'animations/fishing/Course'

-- A list of times, each with the degrees by which the rod bends down.
local function Bending(name, length, loop, side, ...)
	local clip, keys = { length = length, loop = loop, late = { Tip = 0.03 } }, { ... }
	for i = 1, #keys, 2 do
		clip[#clip + 1] = At(keys[i]) { Middle = {keys[i + 1], side, 0}, Tip = {keys[i + 1] * 1.4, side, 0} }
	end
	Clip (name) (clip)
	return name
end

local still = Bending('still', 2.4, true, 0, 0, 3, 1.2, 5)
Course.Graph({
	Start = still, Select = still, Wait = still, Show = still, Stow = still, Out = still,
	Cast = Bending('cast', 1, false, 0, 0, 4, 0.3, 8, 0.45, -22, 0.6, 16, 0.75, -5, 1, 4),
	Fight = Blend 'Fs_HitBlend' {
		{-1, Bending('left', 0.22, true, 12, 0, 28, 0.11, 37)},
		{
			0,
			Blend 'Fs_PullUp' {
				{0, Bending('taut', 0.5, true, 0, 0, 17, 0.25, 21)},
				{1, Bending('reeling', 0.7, true, 0, 0, 15, 0.35, 25)},
			},
		},
		{1, Bending('right', 0.22, true, -12, 0, 28, 0.11, 37)},
	},
	Land = Bending('land', 1.5, false, 0, 0, 24, 0.3, 36, 0.8, 12, 1.5, 4),
	Failure = Bending('snap', 1, false, 0, 0, 20, 0.12, -18, 0.28, 10, 0.45, -4, 0.7, 4),
}, 0.08)
