-- Each season, a water's fish are dealt over its spots, so that every fish lives somewhere.
local spots = Include 'tables/shared/FishingSpots'
local goods = Include 'goods/Fish'

local WEIGHTS = { 40, 25, 15, 8, 4 } -- by tier
local SLOTS = 5

-- South of the player, the water lies in the foreground: the camera then looks farther towards it.
local function Spot(key, fishes, season, isSouth)
	local slots = {}
	for i, fish in ipairs(fishes) do slots[i] = { fish = fish.key, probability = WEIGHTS[fish.tier] } end
	Row(key) {
		camera = 'Overhead_Fishing',
		look_rate = { y = 0.5, z = isSouth and 0.55 or 0.35 }, look_offset = { x = 0, y = -0.6, z = 0 },
		fish_count = 4, repop_interval_min = 180, fish = slots,
		condition = { season and { type = 'Season', param0 = season - 1, param1 = -1, param2 = -1 } },
	}
end

local function Where(holds)
	local found = {}
	for _, fish in ipairs(goods) do
		if fish.tier and holds(fish) then found[#found + 1] = fish end
	end
	return found
end

-- The first slot has a fish that the first rod lands; the others go round.
for season = 1, 4 do
	local dealt = {}
	for _, spot in ipairs(spots) do
		local function Lives(fish) return fish.water == spot.water and fish.seasons[season] end
		local easy = Where(function(fish) return Lives(fish) and fish.tier == 1 end)
		local others = Where(function(fish) return Lives(fish) and fish.tier > 1 end)
		local turn, count = dealt[spot.water] or 0, math.min(SLOTS - 1, #others)
		local fishes = { easy[turn % #easy + 1] }
		for i = 1, count do fishes[i + 1] = others[(turn * count + i - 1) % #others + 1] end
		dealt[spot.water] = turn + 1
		Spot(spot.rows[season], fishes, season, spot.position[3] > spot.stand[3] + 2)
	end
end

-- The deeper the lake, the rarer its fish.
local function InMine(bestTier)
	return Where(function(fish) return fish.water == 'Mine' and fish.tier <= bestTier end)
end
Spot('Mine_Lake_start', InMine(1))
for lake = 1, 4 do Spot('Mine_Lake_00' .. lake, InMine(lake + 1)) end

-- The contest's stretch of the beach is stocked alike all year. Each class has larger fish, and so takes a better rod.
local function Stock(spot, names)
	local fishes = {}
	for name in names:gmatch '%S+' do table.insert(fishes, goods.byKey['Fish_' .. name]) end
	Spot(spot, fishes, nil, true)
end
Stock('Tour_Spot_start', 'Sd_01 Sd_03 Sb_01 Cd_02 Sb_04')
Stock('Tour_Spot_002', 'Sd_03 Sb_02 Cd_01 Lb_01 Tn_02')
Stock('Tour_Spot_003', 'Sb_01 Cd_02 Cd_03 Lb_02 Tn_03')
