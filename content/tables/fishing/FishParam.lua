-- How fish live and fight follows from their tier.
local fish = Include 'goods/Fish'

-- A fish's stars are its size: how often, how long compared with its kind, and how strong.
local SIZES = { { 50, 0.7, 0.9, 0.95 }, { 30, 0.9, 1.1, 1 }, { 15, 1.1, 1.3, 1.03 }, { 5, 1.3, 1.6, 1.06 } }
local CENTIMETRES = {
	Spindle = { 16, 28, 45, 70, 120 }, Ribbon = { 15, 30, 75, 150, 320 }, Shell = { 6, 13, 20, 40, 60 },
}

-- The strain on the line while the fish rests, is reeled in, is held against its run, and runs free.
local STRAIN = { 0.8, 1, 6, 0.8 }
-- The mean strain for a player who takes a third of a second to let go, and the share of the bar of the tier's own
-- rod that such a fight takes. The rod below just manages; a player who never lets go loses.
local CAREFUL, SHARE = 1.45, 0.6

for key in pairs(FishParam) do
	local good = fish.byKey[key]
	if good then
		local tier = good.tier
		local seconds, bar, length = 5 + 2 * tier, 0.5 + 0.5 * tier, CENTIMETRES[good.shape][tier]
		local product = {}
		for stars, size in ipairs(SIZES) do
			product[stars] = {
				item = key:gsub('^Fish', 'FishLv' .. stars), probability = size[1],
				min = length * size[2], max = length * size[3],
				attack = size[4] * SHARE * bar / (CAREFUL * seconds),
			}
		end
		Row(key) {
			chara = key, product = product, big = tier >= 3 and 1 or 0, rare = math.max(tier - 3, 0),
			tournamentPoint = (10 + 10 * tier) / length,
			range = 1.1, speed = 0.32 + 0.03 * tier, distance = 1.3,
			eat_speed = 0.5, eat_speed_starbloom = 0.9, eat_time = 1.35 - 0.12 * tier, eat_time_starbloom = 1.6,
			reaction = {
				{ angle = 45, time = 1.6, time_starbloom = 0.8 }, { angle = 110, time = 2.6, time_starbloom = 1.3 },
			},
			coefficient = STRAIN, success_time = seconds - 1, weak = seconds,
			fight = { { distance = 3, speed = 1.1, time_min = 1.2, time_max = 1.8 },
				{ distance = 0.8, speed = 0.2 + 3.6 / seconds, time_min = 1.6, time_max = 2.4 } },
		}
	end
end
