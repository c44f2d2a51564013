-- A cleared spot is bare. From then on a tree's models count its phases, and the seasons where they differ.
-- Fruit trees are broadleaves and palms.
local looks = { Apl = 'Blf', Pch = 'Blf', Org = 'Blf', Bnn = 'Plm', Ccn = 'Plm' }
local fruits = { Apl = 'Apl_01', Pch = 'Pch_01', Org = 'Org_01', Bnn = 'Bnn_01', Ccn = 'Cnt_01' }
local seasons = { Spring = 1, Summer = 2, Autumn = 3, Winter = 4, all = 1 }

for key, row in pairs(TreeParam) do
	if row > 0 then
		local kind, season = key:match '^(%a+)_1_(%a+)$'
		local look, phases = looks[kind] or kind, { {} }
		for phase = 1, 3 do
			phases[phase + 1] = {
				model = rawget(StageObjectModel, ('%s_0%d_0%d'):format(look, seasons[season], phase))
					or rawget(StageObjectModel, ('%s_01_0%d'):format(look, phase)),
			}
		end
		Row(key) { Param = phases, item = 'Mtl_02_00', smoke_type = season == 'Winter', fruit_param = fruits[kind] }
	end
end
