-- A cleared spot is bare; from then on a tree's models count its phases. Crowns follow the seasons by themselves.
-- Whether its stump is left or dug out, a tree can be felled again after a week.
local looks = { Plm = 'Plm', Bnn = 'Plm', Ccn = 'Plm', Cns = 'Cns', Ded = 'Cns', Skr = 'Skr' }
local fruits = { Apl = 'Apl_01', Pch = 'Pch_01', Org = 'Org_01', Bnn = 'Bnn_01', Ccn = 'Cnt_01' }
-- Most have 12 hit points and give 6 logs. These give one for each hit point. The last blow adds 2.
local logs = { Plm = 10, Ded = 16 }

for key, row in pairs(TreeParam) do
	if row > 0 then
		local kind, season = key:match '^(%a+)_1_(%a+)$'
		local model = (looks[kind] or 'Blf') .. '_01_0'
		Row(key) {
			Param = {
				{ day = 3 },
				{ day = 4, model = model .. 1 },
				{ day = 3, model = model .. 2 },
				{ day = 3, model = model .. 3 },
			},
			day_from_stump = 7, hp = logs[kind] or 12, recovery_rate = 1, item = 'Mtl_02_00',
			smoke_type = season == 'Winter', fruit_param = fruits[kind],
			num_first = logs[kind] or 6, num_first_bonus = 2, num_second = logs[kind] or 4,
			num_second_bonus = 2, num_stump = 2, num_second_stump = 2,
		}
	end
end
