-- Half past six: three kinds of birds and the last of the dew.
local function Phrase(notes, gap)
	local sum
	for i, note in ipairs(notes) do
		local tone = Sine(gap * 1.4, { note, note * 1.12, note * 0.97 }):Shape { 0, 1, 0.6, 0 }:At((i - 1) * gap)
		sum = sum and sum + tone or tone
	end
	return sum
end
local finch, tit, blackbird = Phrase({ 3600, 3300, 3600, 2900 }, 0.09),
	Phrase({ 4300, 3500, 4300, 3500, 4300, 3500 }, 0.13),
	Phrase({ 1900, 2300, 2100, 2600 }, 0.16)
local function Side()
	return Scatter(20, 0.45, finch, tit, blackbird, finch:Speed(1.1)):Room(1.6, 0.3)
		+ Noise(22):Band(900, 0.5):Fade(2, 2) * 0.05
end
Sound { level = -37, loop = 20, Side(), Side() }
