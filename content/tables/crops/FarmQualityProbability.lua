-- Percent for one, two, three stars as points grow from 0 to 1000; what they leave has none. The first row of
-- each set is that rest.
local function Set(first, one, two, three)
	local none = {}
	for i = 1, 11 do
		none[i] = 100 - one[i] - two[i] - three[i]
	end
	for i, chances in ipairs { none, one, two, three } do
		Row(FarmQualityProbability[first] + i - 1) { prob = chances }
	end
end

Set('LowProbability',
	{ 0, 5, 10, 15, 25, 35, 45, 50, 50, 45, 40 },
	{ 0, 0, 0, 0, 5, 10, 15, 20, 30, 40, 45 },
	{ 0, 0, 0, 0, 0, 0, 0, 0, 5, 10, 15 })
Set('MiddleProbability',
	{ 0, 10, 20, 30, 40, 45, 45, 40, 30, 20, 10 },
	{ 0, 0, 0, 5, 10, 20, 30, 40, 45, 45, 40 },
	{ 0, 0, 0, 0, 0, 0, 5, 10, 20, 35, 50 })
Set('HighProbability',
	{ 10, 20, 35, 45, 45, 40, 30, 20, 10, 5, 0 },
	{ 0, 5, 10, 20, 30, 40, 45, 45, 40, 25, 10 },
	{ 0, 0, 0, 0, 5, 10, 20, 35, 50, 70, 90 })
