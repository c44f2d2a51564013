-- 101 to 112: the first field, as the last farmer left it. Six turnips have sown themselves in its northmost row.
for i = 1, 6 do
	Row(100 + i) { row = 6, col = 1 + i, crop = 'Tnp_01', phase = 3, qp = 150 }
end
for i, left in ipairs {
	{1, 1, 'Grass_01'},
	{1, 6, 'Grass_01'},
	{2, 8, 'Grass_01'},
	{4, 1, 'Grass_01'},
	{1, 8, 'Stone_01'},
	{2, 2, 'Stone_01'},
} do
	Row(106 + i) { row = left[1], col = left[2], obstacle = left[3] }
end

-- What developers lay over the first field, 30 tiles each: from 90000 on a harvest, stones and weeds, and from 90301 on
-- every kind of crop in each of its phases, first as it is sown and then thriving.
local crops = Include 'goods/Crops'
local ROWS, COLS = 5, 6

local kinds = {}
for _, plant in ipairs(crops.plants) do
	if not plant.plain then kinds[#kinds + 1] = plant.name end
end

local function LastPhase(name)
	local phase = 0
	while rawget(StageObjectModel, ('%s_%02d'):format(name, phase + 2)) do phase = phase + 1 end
	return phase
end

local function Cover(range, content)
	local uid = CropFieldInitializeParam['Debug_' .. range .. '_Start']
	for i = 0, ROWS * COLS - 1 do
		local row, col = i // COLS + 1, i % COLS + 1
		local tile = content(i + 1, row == 1 or row == ROWS or col == 1 or col == COLS)
		tile.row, tile.col = row, col
		Row(uid + i)(tile)
	end
end

Cover('Fill', function() return { crop = 'Tnp_01', phase = LastPhase 'Tnp_01', qp = 500 } end)
Cover('CircleObstacle', function(_, isEdge) return { obstacle = isEdge and 'Stone_01' or 'None' } end)
Cover('Weed', function() return { obstacle = 'Grass_01' } end)
for phase = 0, 7 do
	for thrives = 0, 1 do
		Cover(('Fill_test%d%d'):format(thrives, phase + 1), function(i)
			local name = kinds[(i - 1) % #kinds + 1]
			return { crop = name, phase = math.min(phase, LastPhase(name)), qp = 100 + thrives * 400 }
		end)
	end
end
