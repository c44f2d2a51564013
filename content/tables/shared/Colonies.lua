-- Where finds come up, in the order of the rows of FieldPopItemColonyParam: key, place, the kind in each season, and how
-- many there are at most.
-- Cheap kinds lie near the paths, truffles in the Pinewood.
local colonies = {}
local MOST = { Mr_01_01 = 2, Sf_01_01 = 3, Sf_02_01 = 3, Sf_04_01 = 3 } -- of others one

local function Add(series, position, kinds)
	local number = 1
	for _, colony in ipairs(colonies) do
		if colony.series == series then number = number + 1 end
	end
	colonies[#colonies + 1] = {
		series = series, key = ('%s_%02d'):format(series, number), position = position, kinds = kinds, most = MOST[kinds[1]] or 1,
	}
end

-- So many evenly from one place to another, taking the kinds in turn.
local function Line(series, count, from, to, kinds)
	for i = 0, count - 1 do
		local share = i / (count - 1)
		Add(series, { from[1] + (to[1] - from[1]) * share, from[2], from[3] + (to[3] - from[3]) * share },
			kinds[i % #kinds + 1])
	end
end

local function AllYear(kind) return { kind, kind, kind, kind } end
local common = AllYear 'Mr_01_01'
local verge = { 'Bm_01_01', 'Mr_05_01', 'Mr_01_02', 'Mr_01_01' }
local bank = { 'Bm_01_02', 'Bm_01_03', 'Mr_01_02', 'Mr_06_01' }
local wood = { 'Mr_03_01', 'Mr_02_01', 'Mr_04_01', 'Mr_06_01' }
local truffle = { 'Mr_03_01', 'Tf_01_01', 'Tf_01_02', 'Tf_01_03' }

local shells = {}
for i, kind in ipairs {
	'01_01', '04_01', '02_01', '01_02', '04_02', '05_01', '01_01', '03_01', '04_03', '02_01', '05_02', '06_01', '04_04',
} do
	shells[i] = AllYear('Sf_' .. kind)
end

Line('Area_001_Mr', 6, {92, 2, -34}, {46, 2, -34}, { verge, common })
Line('Area_002_Mr', 14, {-12, 2, -37}, {-84, 2, -37}, { common, verge, bank })
Line('Area_002_Sf', 13, {4, 0.6, 49}, {-82, 0.6, 49}, shells)
Line('Area_003_Mr', 5, {40, 7, -64}, {20, 7, -64}, { bank, wood })
Line('Area_003_Mr', 14, {-10, 7, -43}, {-58, 7, -43}, { verge, common, bank, wood })
Line('Area_003_Mr', 6, {-65, 7, -44}, {-84, 7, -44}, { wood, truffle, bank })
Line('Area_003_Mr', 6, {-65, 7, -49}, {-84, 7, -49}, { bank, wood, truffle })

return colonies
